// Shown while Facebook's second ad placement is loading for the slot machine's free gems; then starts it, or
// explains why it isn't available. Closes automatically.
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
