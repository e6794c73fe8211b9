// Advertisements, not built yet.
#pragma once

#include <string>

#include "host/Host.h"

class FBAN {
public:
    static void sendAnalyticsEvent(const std::string& name, const std::string& parameter,
                                   const std::string& value, int flag) {
        host::call("FBAudienceNetworkManager", "sendAnalyticsEvent", {name, parameter, value, flag});
    }
};

class VideoAdsManager {
public:
    enum class VideoAdsType { none };
    static VideoAdsType getAdTypeFromSearchOrder(int /*code*/) { return VideoAdsType::none; }
    static bool isVideoAdsAvailable() { return false; }
};

class InterStitialAdsManager {
public:
    enum class InterstitialAdsType { none };
    static InterstitialAdsType getAdTypeFromSearchOrder(int /*code*/) { return InterstitialAdsType::none; }
};

class RWINTAdsManager {
public:
    enum class RWIntAdsType { none };
    static RWIntAdsType getAdTypeFromSearchOrder(int /*code*/) { return RWIntAdsType::none; }
};

class AdMobController {
public:
    static AdMobController* sharedManager() {
        static AdMobController controller;
        return &controller;
    }
    void onRewardedVideoFinished(double /*amount*/, const std::string& /*type*/) {}
    void onRewardedVideoClosed(bool) {}
    void onRewardedVideoLoaded(bool) {}
    void onRewardedVideoFailedToLoad() {}
};

class AdViewPanel {
public:
    static AdViewPanel* create() { return nullptr; }
};

class AdsIsland {
public:
    static void loadAdsIsland() {}
};

class GDPRConsentManager {
public:
    static void getConsent() {}
};
