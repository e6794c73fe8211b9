// One rewarded video of AdMob outside the search order. It pays through the same settings as every other. No feature
// shows it at present.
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
    void onFireAdmobRewardedIslandAdFailedToLoad();  // not tried again
    void onFireAdMobRewardedIslandRewarded();
    void onFireAdmobRewardedIslandAdClosed();

    engine::Delegate<VideoAdsDelegate> delegate;  // hears of the next close
};
