// Passes all networks' reports about rewarded videos to VideoAdsManager, and controls AdMob's own video.
#pragma once

#include <string>

class AdMobController {
public:
    static AdMobController* sharedManager();
    void init() { countVideo(); }
    // Gives the next video its number in the reports. Call it after a video has closed.
    static void countVideo();
    static int gemsForVideo();  // number of gems before they are doubled

    void initAdmob();
    static void loadAds(const std::string& unitId);
    static bool isAdsAvailable();
    static void showRewardAds();

    void onRewardedVideoLoaded();
    void onRewardedVideoFailedToLoad();
    void onRewardedVideoFinished();  // the game decides the amount, not the network
    void onRewardedVideoClosed();
};
