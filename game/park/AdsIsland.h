// "Gems Land", a small island in the sea: a tap on it offers gems for watching a video, and a sign shows when
// one is ready. It appears with the first advertisement of a run and is never saved.
#pragma once

#include "game/park/SeaIsland.h"

class AdsIsland : public SeaIsland {
public:
    enum class ADS_FROM { island, minigames };

    static void loadAdsIsland();
    static AdsIsland* first();  // null before it appears
    bool init() override;

    // Opens the free-gems panel. Returns false when the HUD is hidden or no video is ready; without a video a
    // tap on the island offers a game or shows a notice.
    bool loadAds(ADS_FROM from);
    void checkAdsLoading(bool loaded) { adsIcon->setVisible(loaded); }
    bool isAdsLoaded() const { return adsIcon->visible(); }
    static int getAdsIslandPopUpType();  // type of the AdsIslandPopUp shown without a video; 0: none

    void loadMenu();  // selects the island and shows its name

private:
    void loadAdsIcon();
    bool isHit(Vec2 world) const override;
    void tapped() override;
    void showNoVideo();

    WeakPtr<Sprite> adsIcon;
};
