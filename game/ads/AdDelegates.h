// Callback interfaces for advertisements. Managers hold delegates weakly, each for one advertisement. Screens
// that only want a video's reward use RewardedVideo.h instead.
#pragma once

#include <string>

class VideoAdsDelegate {
public:
    virtual ~VideoAdsDelegate() = default;
    // The video was closed. The setting "isAdWatchCompleted" tells whether it earned its reward.
    virtual void provideContentForViewAdd(const std::string& /*tag*/) {}
    static constexpr const char* closedTag = "rewarded Add";
};

class OwnAdPanelDelegate {
public:
    virtual ~OwnAdPanelDelegate() = default;
    virtual void ownVideoWatched() {}  // watched to its end, but not closed yet
    // The game's own video was watched to its end and closed.
    virtual void provideContentForOwnAdPanel(const std::string& /*tag*/) {}
};

class RWIntAdsDelegate {
public:
    virtual ~RWIntAdsDelegate() = default;
    // The advertisement was closed or skipped. During this call RWINTAdsManager::getIsRewarded() tells
    // whether it earned a reward.
    virtual void provideContentForRWInt(const std::string& /*tag*/) {}
    static constexpr const char* rwIntTag = "rwint";
};

// For Facebook's second placement (FBANManager).
class FBANDelegate {
public:
    virtual ~FBANDelegate() = default;
    virtual void provideContentForFBAN(const std::string& /*tag*/) {}  // the interstitial was closed
    virtual void adsLoadingResponseForFBAN(bool /*loaded*/, int /*errorCode*/) {}
};
