// Stands while Facebook's second placement is searched for the slot machine's free gems; then shows it, or says why it
// can't. It closes only by itself.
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
