// "Gems Land", the little island out at sea: a tap on it offers gems for a video, and its sign says that one is ready. It
// is there from the first advertisement of a run on, and is never saved.
#pragma once

#include "game/park/SeaIsland.h"

class AdsIsland : public SeaIsland {
public:
    enum class ADS_FROM { island, hub };

    static void loadAdsIsland();
    static AdsIsland* first();  // null until then
    bool init() override;

    // True when the free-gems panel has opened.
    bool loadAds(ADS_FROM from);
    void checkAdsLoading(bool loaded) { adsIcon->setVisible(loaded); }
    bool isAdsLoaded() const { return adsIcon->visible(); }
    static int getAdsIslandPopUpType();  // what is offered in place of a video; 0: nothing

    void loadMenu();  // selects it

private:
    void loadAdsIcon();
    bool isHit(Vec2 world) const override;
    void tapped() override;
    void showNoVideo();

    WeakPtr<Sprite> adsIcon;
};
