// Mediation of rewarded videos: tries the placements in the remote search order one at a time, keeps the
// first video that loads, shows it on request, and loads the next one when it has closed. Screens use it
// through RewardedVideo.h. Engine thread only.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Delegate.h"
#include "game/ads/AdDelegates.h"

struct AdFormat;

class VideoAdsManager {
public:
    enum class VideoAdsType {
        none,
        AdmobRewarded,
        AdmobInterstitial,
        FanRewarded,
        FanInterstitial,
        IronSourceRewarded,
        IronSourceInterstitial,
        ApplovinMaxRewarded,
        ApplovinMaxInterstitial,
        UnityAds,
        AdmobRewardedInterstitial
    };
    static constexpr int freeGemsFigure = 7634;  // shown in the reveal of free gems

    static VideoAdsManager* sharedManager();  // doesn't start the networks
    static VideoAdsType getAdTypeFromSearchOrder(int code);

    // Starts the networks and the banner, and loads the first video a little later. Further calls do nothing.
    void initializeAds();
    void searchOrderArrived();
    void restartAdLoad();  // tries the last placements again, if all have failed

    // After all placements have failed, this call starts a new search, at most once a minute.
    static bool isVideoAdsAvailable();
    // Does nothing when no video is available.
    void showVideoAds(engine::Delegate<VideoAdsDelegate> delegate);
    bool isShowing() const { return showing; }  // true until the video has closed
    // Facebook's second placement, outside the search order.
    static bool isVideoAdsAvailable2();
    void showVideoAds2(engine::Delegate<VideoAdsDelegate> delegate);

    bool setConnectedToInternet();  // asks the device and returns the answer

    // Called by AdMobController when the networks report.
    void adLoadComplete();
    void adLoadFailed();
    void reward(int amount);
    void pollLoad();                  // for networks that can be asked for the result of a load
    void loadInterstitialComplete();  // reveals the smaller reward of an interstitial
    void loadRewardAdsComplete();     // the video has closed

    // Whether a closed video opens the reveal of free gems, which then calls the pending delegate. Set to
    // true again after every video.
    bool freeGemsReward = true;
    engine::Delegate<VideoAdsDelegate> pendingDelegate;
    bool connectedToInternet = true;  // at the last call of setConnectedToInternet
    // The networks of all search orders received in this run.
    std::vector<VideoAdsType> adsTypes;

private:
    static void showReadySign(bool ready);  // on the island of gems; defined in game/park/AdsIsland.cpp
    void initDependencyAds();
    void loadAdsAfterDelay();
    void loadAds();
    // Calls `missingReport` after this time, unless a network has reported meanwhile.
    void callUnlessReported(float seconds, void (VideoAdsManager::*missingReport)());
    void beginShow(engine::Delegate<VideoAdsDelegate> delegate);
    void videoAdsShowCompleted();

    const AdFormat* currentFormat = nullptr;  // format of the video that is loading or loaded
    std::string currentUnitId = "0";
    int searchOrderIndex = 0;  // after a successful load: start of the next search
    int reportCount = 0;       // number of loads, failures and closes reported so far
    bool initialized = false, waitsForOrder = false, loadReported = false, showing = false;
    bool maySearchAgain = false;
};
