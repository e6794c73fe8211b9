// The receivers of advertisements. Managers hold them weakly and tell them once. A screen that only wants a video's reward
// needs none of them: see RewardedVideo.h.
#pragma once

#include <string>

class VideoAdsDelegate {
public:
    virtual ~VideoAdsDelegate() = default;
    // The video has closed. The setting "isAdWatchCompleted" says whether it earned its reward.
    virtual void provideContentForViewAdd(const std::string& /*tag*/) {}
    static constexpr const char* closedTag = "rewarded Add";
};

class OwnAdPanelDelegate {
public:
    virtual ~OwnAdPanelDelegate() = default;
    virtual void ownVideoWatched() {}  // to its end, but it is still open
    // The game's own video was watched to its end and closed.
    virtual void provideContentForOwnAdPanel(const std::string& /*tag*/) {}
};

class RWIntAdsDelegate {
public:
    virtual ~RWIntAdsDelegate() = default;
    // Closed or skipped. During this call RWINTAdsManager::getIsRewarded() says whether it earned its reward.
    virtual void provideContentForRWInt(const std::string& /*tag*/) {}
    static constexpr const char* rwIntTag = "rwint";
};

class FBANDelegate {
public:
    virtual ~FBANDelegate() = default;
    virtual void provideContentForFBAN(const std::string& /*tag*/) {}  // its interstitial was dismissed
    virtual void adsLoadingResponseForFBAN(bool /*loaded*/, int /*errorCode*/) {}
};
