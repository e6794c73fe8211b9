// Facebook's second placement: its format and the delegates of its interstitial, each called once.
#pragma once

#include "engine/core/Delegate.h"
#include "game/ads/AdDelegates.h"

class FBANManager {
public:
    static constexpr int asInterstitial = 1, asRewardedVideo = 2;                 // for secondPlacementMode
    static constexpr int secondPlacementWanted = 1, secondPlacementShowing = -1;  // for adsystemValue

    static FBANManager* sharedManager();
    void init();

    void onInterstitialLoad(bool loaded, int errorCode);
    void onInterstitialDismissed();

    engine::Delegate<FBANDelegate> interstitialDelegate, loadingResponseDelegate;
    int adsystemValue = 0;  // 0, secondPlacementWanted or -Showing; read by the free-gems panel
    int secondPlacementMode = asInterstitial;
};
