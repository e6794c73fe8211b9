// A rewarded video of AdMob outside the search order. Rewards like all others through the shared settings.
// Currently unused.
#pragma once

#include "engine/core/Delegate.h"
#include "game/ads/AdDelegates.h"

class AdmobRewardedIslandManager {
public:
    static AdmobRewardedIslandManager* sharedManager();
    void init();

    void initRewardedIslandAd();
    void showRewardedIslandAd();

    void onFireAdmobRewardedIslandAdLoaded();
    void onFireAdmobRewardedIslandAdFailedToLoad();  // doesn't try again
    void onFireAdMobRewardedIslandRewarded();
    void onFireAdmobRewardedIslandAdClosed();

    engine::Delegate<VideoAdsDelegate> delegate;  // called when the next one closes
};
