// The way by which every network's answers about a rewarded video reach VideoAdsManager, and AdMob's own video.
#pragma once

#include <string>

class AdMobController {
public:
    static AdMobController* sharedManager();
    void init() { countVideo(); }
    // The reports number the videos: the first of a run and the one after each close get the next number.
    static void countVideo();
    static int gemsForVideo();  // before the reveal doubles them

    void initAdmob();
    static void loadAds(const std::string& unitId);
    static bool isAdsAvailable();
    static void showRewardAds();

    void onRewardedVideoLoaded();
    void onRewardedVideoFailedToLoad();
    void onRewardedVideoFinished();  // the game sets the amount, whatever the network says
    void onRewardedVideoClosed();
};
