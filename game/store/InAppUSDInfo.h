// The full-screen details of a store unit: its dragon, its content, and the button that buys it. Units that
// are earned by watching videos are also claimed here.
#pragma once

#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class InAppUnit;

class InAppUSDInfo : public StorePanel {
public:
    static constexpr int hudZ = 10;
    enum class Opener { freeGems = 0, packOffer = 1, market = 3, battleResult = 4, offerIsland = 5 };

    static void open(InAppUnit& unit, Opener opener) { showOnHud(create(&unit, opener), hudZ); }
    static InAppUSDInfo* create(InAppUnit* unit, Opener opener) { return make<InAppUSDInfo>(unit, opener); }
    bool init(InAppUnit* unit, Opener opener);
    void crossCallBack(MenuItem* sender) override;

private:
    bool guide() const;  // shows the guidance; returns whether the goal is to buy this unit
    void inAppInfoView(float bottom);
    void loadPictureButton(DesignCanvas& sheet, float y);
    void loadOkButton(bool isGuided);
    void loadVideoProgress();
    void buttonOkClicked();
    void adsWatchClicked();
    void claimForVideos();
    void finish();

    InAppUnit* inAppUnit = nullptr;
    Opener openerCode = Opener::market;
    WeakPtr<DesignCanvas> videoProgress;
};
