// Shown while Facebook's second ad placement loads a video for the slot machine's free gems. Then closes and
// plays the video, or explains why none is available.
#pragma once

#include "game/ads/AdDelegates.h"
#include "game/ui/PopUpWindow.h"

class CMAdsWatchPanel : public PopUpWindow, public FBANDelegate {
public:
    static constexpr int hudZ = 10;

    static CMAdsWatchPanel* create() { return make<CMAdsWatchPanel>(); }
    static void loadAdsWatchPanel() { showOnHud(create(), hudZ); }
    bool init() override;
    void adsLoadingResponseForFBAN(bool loaded, int code) override;

private:
    void showPopUp();
    void adsSearchingAndLoading(float);
    void giveUpAfter(float seconds, int code);
};
