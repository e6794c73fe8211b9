// The mediation of rewarded videos. It walks the remote search order one placement at a time, holds the first video that
// loads, shows it when asked, and loads the next when that one has closed. Screens use it through RewardedVideo.h.
// Engine thread only.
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
    static constexpr int freeGemsFigure = 7634;  // plays in the reveal of free gems

    static VideoAdsManager* sharedManager();  // starts no network
    static VideoAdsType getAdTypeFromSearchOrder(int code);

    // Starts the networks and the banner, and loads the first video a little later. Only the first call counts.
    void initializeAds();
    void searchOrderArrived();
    void restartAdLoad();  // after every placement has failed

    // After every placement has failed, the question itself begins the next search, at most once a minute.
    static bool isVideoAdsAvailable();
    // Does nothing when no video is available.
    void showVideoAds(engine::Delegate<VideoAdsDelegate> delegate);
    bool isShowing() const { return showing; }  // from then until the video has closed
    // The second Facebook placement, outside the search order.
    static bool isVideoAdsAvailable2();
    void showVideoAds2(engine::Delegate<VideoAdsDelegate> delegate);

    bool setConnectedToInternet();  // asks the device again

    // What the networks answer, through AdMobController.
    void adLoadComplete();
    void adLoadFailed();
    void reward(int amount);
    void pollLoad();                  // in place of an answer, for the networks that can be asked by unit
    void loadInterstitialComplete();  // reveals the few gems that an interstitial is worth
    void loadRewardAdsComplete();     // the video has closed

    // Set again after every video. While it is set, a closed video opens the reveal of free gems, and it is the reveal that
    // tells the pending delegate.
    bool freeGemsReward = true;
    engine::Delegate<VideoAdsDelegate> pendingDelegate;
    bool connectedToInternet = true;
    // The networks in the remote search order: started once, never taken back.
    std::vector<VideoAdsType> adsTypes;

private:
    static void showReadySign(bool ready);  // on the island of gems: game/park/AdsIsland.cpp
    void initDependencyAds();
    void loadAdsAfterDelay();
    void loadAds();
    void unlessAnswered(float seconds, void (VideoAdsManager::*answer)());  // gives it in the host's place
    void beginShow(engine::Delegate<VideoAdsDelegate> delegate);
    void videoAdsShowCompleted();

    const AdFormat* runningFormat = nullptr;  // of the video that is loading or held
    std::string currentUnitId = "0";
    int searchOrderIndex = 0;  // once a video is held: where the next search begins
    int answerCount = 0;       // loads, failures and closes so far
    bool initialized = false, waitsForOrder = false, loadReported = false, showing = false;
    bool maySearchAgain = false;
};
