// Facebook's second placement: how it is to be shown, and who hears of its interstitial. Each delegate is told once.
#pragma once

#include "engine/core/Delegate.h"
#include "game/ads/AdDelegates.h"

class FBANManager {
public:
    static constexpr int asInterstitial = 1, asRewardedVideo = 2;                 // secondPlacementMode
    static constexpr int secondPlacementWanted = 1, secondPlacementShowing = -1;  // adsystemValue

    static FBANManager* sharedManager();
    void init();

    void onInterstitialLoad(bool loaded, int errorCode);
    void onInterstitialDismissed();

    engine::Delegate<FBANDelegate> interstitialDelegate, loadingResponseDelegate;
    int adsystemValue = 0;  // where it is wanted, the free-gems panel takes the second placement
    int secondPlacementMode = asInterstitial;
};
