// The calls to the advertising networks. Each class corresponds to a class of the host, each function to one
// of its methods. Stateless; game/ads/AdAnswers.cpp handles the answers.
//
// The host answers every load with one "loaded" or "failed", and every show with one "closed" or "failed to
// show". An interstitial loaded instead of a rewarded video reports like a rewarded video of its network.
#pragma once

#include <string>

#include "host/Host.h"

#define AD_HOST_CLASS(name) static constexpr const char* hostClass = name
#define AD_REQUEST(name)              \
    static void name() {              \
        host::call(hostClass, #name); \
    }
#define AD_REQUEST_WITH(name, Type)            \
    static void name(const Type& value) {      \
        host::call(hostClass, #name, {value}); \
    }
#define AD_REQUEST_FOR_ID(name) AD_REQUEST_WITH(name, std::string)
#define AD_QUESTION(name)                             \
    static bool name() {                              \
        return host::call(hostClass, #name).asBool(); \
    }
#define AD_QUESTION_FOR_ID(name)                            \
    static bool name(const std::string& id) {               \
        return host::call(hostClass, #name, {id}).asBool(); \
    }

struct GDPRConsent {
    AD_HOST_CLASS("ConsentManager");
    static void getConsent() { host::call(hostClass, "getConsentNative"); }
};

// --- rewarded videos, and interstitials and banners of the same networks (AdMob's video: PLOMFirebase.h) ---

struct FBAN {
    AD_HOST_CLASS("FBAudienceNetworkManager");
    static void sendAnalyticsEvent(const std::string& name, const std::string& parameter,
                                   const std::string& value, int flag) {
        host::call(hostClass, "sendAnalyticsEvent", {name, parameter, value, flag});
    }
    AD_REQUEST(setTestSettings);
    AD_REQUEST_FOR_ID(initInterstitialAd);  // loads it too
    AD_REQUEST(loadInterstitialAd);
    AD_QUESTION(isInterstitialAdLoaded);
    AD_REQUEST(showInterstitialAd);
    AD_REQUEST(initRewardedAd);
    AD_REQUEST_FOR_ID(loadRewardedAd);
    AD_QUESTION(isRewardedAdLoaded);
    AD_REQUEST(showRewardedAd);
    AD_REQUEST_FOR_ID(initInterstitialAd2);  // loads it too
    AD_REQUEST(loadInterstitialAd2);
    AD_QUESTION(isInterstitialAdLoaded2);
    AD_REQUEST(showInterstitialAd2);
    AD_REQUEST(initRewardedAd2);
    AD_REQUEST_FOR_ID(loadRewardedAd2);
    AD_QUESTION(isRewardedAdLoaded2);
    AD_REQUEST(showRewardedAd2);
};

struct ApplovinMaxAds {
    AD_HOST_CLASS("ApplovinMaxAdsManager");
    AD_REQUEST(initApplovinMax);
    AD_REQUEST_FOR_ID(initRewardedAd);
    AD_REQUEST(loadRewardedAd);
    AD_QUESTION(isRewardedAdLoaded);
    AD_REQUEST(showRewardedAd);
    AD_REQUEST_FOR_ID(initInterstitialAd);
    AD_REQUEST(loadInterstitialAd);
    AD_QUESTION(isInterstitialAdLoaded);
    AD_REQUEST(showInterstitialAd);
    AD_REQUEST_FOR_ID(initBannerAd);
    AD_REQUEST(loadBannerAd);
    AD_QUESTION(isBannerAdsAvailable);
    AD_REQUEST_WITH(showBannerAd, int);
    AD_REQUEST(removeBannerAd);
};

struct IronSourceAds {
    AD_HOST_CLASS("IronSourceManager");
    AD_REQUEST_FOR_ID(initIronSourceAds);
    AD_REQUEST_FOR_ID(initRewardedAd);
    AD_REQUEST_FOR_ID(loadRewardedAd);
    AD_QUESTION_FOR_ID(isRewardedAdLoaded);
    AD_REQUEST_FOR_ID(showRewardedAd);
    AD_REQUEST_FOR_ID(initInterstitialAd);
    AD_REQUEST_FOR_ID(loadInterstitialAd);
    AD_QUESTION_FOR_ID(isInterstitialAdLoaded);
    AD_REQUEST_FOR_ID(showInterstitialAd);
    AD_REQUEST_FOR_ID(initBannerAd);
    AD_REQUEST(loadBannerAd);
    AD_QUESTION(isBannerAdsAvailable);
    AD_REQUEST_WITH(showBannerAd, int);
    AD_REQUEST(removeBannerAd);
};

struct UnityNetworkAds {
    AD_HOST_CLASS("UnityAdsManager");
    AD_REQUEST_FOR_ID(initUnityAds);
    AD_REQUEST_FOR_ID(loadUnityAds);
    AD_QUESTION_FOR_ID(isUnityAdLoaded);
    AD_REQUEST_FOR_ID(showUnityAd);
    AD_REQUEST(loadUnityAds);
    AD_QUESTION(isUnityAdLoaded);
    AD_REQUEST(showUnityAd);
};

struct RewardedInterstitial {
    AD_HOST_CLASS("AdmobRwIntAds");
    AD_REQUEST_FOR_ID(loadRwIntAds);
    AD_QUESTION(isRwIntAdLoaded);
    AD_REQUEST(showRwIntAd);
};

struct AdmobBanner {
    AD_HOST_CLASS("AdmobBannerAndroid");
    AD_REQUEST(initBannerAd);
    AD_REQUEST_FOR_ID(loadBannerAd);
    AD_QUESTION(isBannerAdsAvailable);
    AD_REQUEST_WITH(showBannerAd, int);
    AD_REQUEST(removeBannerAd);
};

// --- interstitials ---

struct AdmobIntMedAds {
    AD_HOST_CLASS("AdmobIntMedAdsAndroid");
    AD_REQUEST_FOR_ID(loadIntAds);
    AD_QUESTION(isIntAdLoaded);
    AD_REQUEST(showIntAd);
};

struct FBIntMedAds {
    AD_HOST_CLASS("FBIntMedAdsAndroid");
    AD_REQUEST_FOR_ID(loadIntAds);
    AD_QUESTION(isIntAdLoaded);
    AD_REQUEST(showIntAd);
};

struct ApplovinIntMedAds {
    AD_HOST_CLASS("ApplovinMaxIntMedAdsAndroid");
    AD_REQUEST(initApplovinMax);
    AD_REQUEST_FOR_ID(loadIntAds);
    AD_QUESTION(isIntAdLoaded);
    AD_REQUEST(showIntAd);
};

struct IronSourceIntMedAds {
    AD_HOST_CLASS("IronSourceIntMedAdsAndroid");
    AD_REQUEST_FOR_ID(initIronSourceAds);
    AD_REQUEST_FOR_ID(setInstanceIds);  // several ids joined by ","
    AD_REQUEST_FOR_ID(loadIntAds);
    AD_QUESTION_FOR_ID(isIntAdLoaded);
    AD_REQUEST_FOR_ID(showIntAd);
};

struct UnityIntMedAds {
    AD_HOST_CLASS("UnityIntMedAdsAndroid");
    AD_REQUEST_FOR_ID(initUnityAds);
    AD_REQUEST_FOR_ID(loadIntAds);
    AD_QUESTION_FOR_ID(isIntAdLoaded);
    AD_REQUEST_FOR_ID(showIntAd);
};

struct IndividualRwIntAds {
    AD_HOST_CLASS("IndividualRwIntAds");
    AD_REQUEST_FOR_ID(loadRwIntAds);
    AD_QUESTION(isRwIntAdLoaded);
    AD_REQUEST(showRwIntAd);
};

// --- advertisements for one feature each, which aren't in the search orders of RemoteValues.inc ---

struct AdmobRewardedIsland {
    AD_HOST_CLASS("AdmobRewardedIsland");
    AD_REQUEST(initRewardedIslandAd);
    AD_REQUEST_FOR_ID(loadRewardedIslandAd);
    AD_QUESTION(isRewardedIslandAdsAvailable);
    AD_REQUEST(showRewardedIslandAd);
};

struct AdmobAppOpenAds {
    AD_HOST_CLASS("AdmobAppOpenAdsAndroid");
    AD_REQUEST_FOR_ID(loadAppOpenAds);
    AD_QUESTION(isAppOpenAdLoaded);
    AD_REQUEST(showAppOpenAd);
};

struct AdmobInterstitialColor2D {
    AD_HOST_CLASS("AdmobInterstitialColor2D");
    AD_REQUEST(initInterstitialColor2DAd);
    AD_REQUEST_FOR_ID(loadInterstitialColor2DAd);
    AD_QUESTION(isInterstitialColor2DAdsAvailable);
    AD_REQUEST(showInterstitialColor2DAd);
};

struct AdmobInterstitialJigsaw {
    AD_HOST_CLASS("AdmobInterstitialJigsaw");
    AD_REQUEST(initInterstitialJigsawAd);
    AD_REQUEST_FOR_ID(loadInterstitialJigsawAd);
    AD_QUESTION(isInterstitialJigsawAdsAvailable);
    AD_REQUEST(showInterstitialJigsawAd);
};

struct AdmobInterstitialSpin {
    AD_HOST_CLASS("AdmobInterstitialSpin");
    AD_REQUEST(initInterstitialSpinAd);
    AD_REQUEST_FOR_ID(loadInterstitialSpinAd);
    AD_QUESTION(isInterstitialSpinAdsAvailable);
    AD_REQUEST(showInterstitialSpinAd);
};

struct ApplovinMaxAds_Fight {
    AD_HOST_CLASS("ApplovinMaxAdsFightManager");
    AD_REQUEST_FOR_ID(initInterstitialAd);
    AD_REQUEST(loadInterstitialAd);
    AD_QUESTION(isInterstitialAdLoaded);
    AD_REQUEST(showInterstitialAd);
};

struct ApplovinMaxAds_Jump {
    AD_HOST_CLASS("ApplovinMaxAdsJumpManager");
    AD_REQUEST_FOR_ID(initInterstitialAd);
    AD_REQUEST(loadInterstitialAd);
    AD_QUESTION(isInterstitialAdLoaded);
    AD_REQUEST(showInterstitialAd);
};

#undef AD_HOST_CLASS
#undef AD_REQUEST
#undef AD_REQUEST_WITH
#undef AD_REQUEST_FOR_ID
#undef AD_QUESTION
#undef AD_QUESTION_FOR_ID
