// A rewarded video of AdMob that isn't part of VideoAdsManager's search order. Stores its reward in the same
// settings as all other videos. Currently unused.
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

    engine::Delegate<VideoAdsDelegate> delegate;  // called when the next video closes
};
