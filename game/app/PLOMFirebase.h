// Calls to the host's Firebase part: analytics, remote values and AdMob.
#pragma once

#include <string>

#include "host/Host.h"

class PLOMFirebase {
public:
    static void initFireAnalytics() { call("initFireAnalytics"); }
    static void initGoogleAnalytics() { host::call("PLOMGoogleAnalytics", "initGoogleAnalytics"); }
    static void initRemoteConfig() { call("initRemoteConfig"); }

    static void sendAnalyticsEvent(const std::string& name, const std::string& parameter,
                                   const std::string& value, int flag) {
        call("logAnalyticEvent", {name, parameter, value, flag});
    }
    static void sendGoogleAnalyticsEvent(const std::string& name, const std::string& parameter,
                                         const std::string& value, int flag) {
        host::call("PLOMGoogleAnalytics", "sendGoogleAnalyticsEvent", {name, parameter, value, flag});
    }
    static void setCurrentScreen(const std::string& screenName, const std::string& screenClass) {
        call("setCurrentScreen", {screenName, screenClass});
    }
    static std::string getRemoteConfigValue(const std::string& key) {
        return call("getRemoteConfigValue", {key}).asText();
    }

    static void initAdmob() { call("initAdmob"); }
    static void loadRewardedVideoAd(const std::string& unitId) { call("loadRewardedVideoAd", {unitId}); }
    static void showRewardedAd() { call("showRewardedAd"); }
    static bool isAdsAvailable() { return call("isAdsAvailable").asBool(); }

    // AdMob's interstitials: up to three can be loaded at the same time, each with its own functions.
    static void initInterstitialAd() { call("initInterstitialAd"); }
    static void initInterstitialAd2() { call("initInterstitialAd2"); }
    static void initInterstitialAd3() { call("initInterstitialAd3"); }
    static void loadInterstitialAd(const std::string& unitId) { call("loadInterstitialAd", {unitId}); }
    static void loadInterstitialAd2(const std::string& unitId) { call("loadInterstitialAd2", {unitId}); }
    static void loadInterstitialAd3(const std::string& unitId) { call("loadInterstitialAd3", {unitId}); }
    static void showInterstitialAd() { call("showInterstitialAd"); }
    static void showInterstitialAd2() { call("showInterstitialAd2"); }
    static void showInterstitialAd3() { call("showInterstitialAd3"); }
    static bool isInterstitialAdsAvailable() { return call("isInterstitialAdsAvailable").asBool(); }
    static bool isInterstitialAdsAvailable2() { return call("isInterstitialAdsAvailable2").asBool(); }
    static bool isInterstitialAdsAvailable3() { return call("isInterstitialAdsAvailable3").asBool(); }

private:
    static engine::Value call(const char* method, const host::Arguments& arguments = {}) {
        return host::call("FirebaseManager", method, arguments);
    }
};
