#include "host/desktop/Advertisements.h"

#include <algorithm>

namespace host {

struct Report {
    const char* method = nullptr;
    Arguments arguments;
};

struct AdvertisementFormat {
    const char* className;
    // Names of the methods that the game calls.
    const char* load;
    const char* isLoaded;
    const char* show;
    const char* reportClass;  // the class named in the reports
    Report loaded, failed, rewarded, closed;
    // Banners stay loaded while shown and are never reported as closed.
    bool isBanner = false;
    Report opened, failedToShow;
};

namespace {

using Format = AdvertisementFormat;

// A rewarded video. Also used for interstitials that the game loads instead of rewarded videos, because the
// game expects the same reports from them.
Format video(const char* className, const char* load, const char* isLoaded, const char* show) {
    return {className,
            load,
            isLoaded,
            show,
            className,
            {"onRewardedAdLoaded", {""}},
            {"onRewardedError", {"", "no advertisement"}},
            {"onRewardedVideoCompleted", {"reward", 10.0}},
            {"onRewardedVideoClosed", {""}}};
}

Format admobVideo(const char* load, const char* isLoaded, const char* show) {
    return {"FirebaseManager",
            load,
            isLoaded,
            show,
            "FirebaseManager",
            {"onFireAdmobRewardedVideoAdLoaded", {""}},
            {"onFireAdmobRewardedVideoAdFailedToLoad", {"no advertisement"}},
            {"onFireAdMobRewarded", {"reward", "currency", 10.0}},
            {"onFireAdmobRewardedVideoAdClosed", {""}}};
}

Format admobInterstitial(const char* className, const char* load, const char* isLoaded, const char* show,
                         const char* loaded, const char* failed, const char* closed) {
    return {
        className, load,          isLoaded, show, className, {loaded, {""}}, {failed, {"no advertisement"}},
        {},        {closed, {""}}};
}

Format interstitial(const char* className) {
    return {.className = className,
            .load = "loadIntAds",
            .isLoaded = "isIntAdLoaded",
            .show = "showIntAd",
            .reportClass = className,
            .loaded = {"onIntLoaded"},
            .failed = {"onIntFailedToLoad"},
            .closed = {"onIntClosed"},
            .failedToShow = {"onIntFailedToShow"}};
}

Format appOpen(const char* className) {
    return {.className = className,
            .load = "loadAppOpenAds",
            .isLoaded = "isAppOpenAdLoaded",
            .show = "showAppOpenAd",
            .reportClass = className,
            .loaded = {"onAppOpenAdLoaded"},
            .failed = {"onAppOpenAdFailedToLoad"},
            .closed = {"onAppOpenAdClosed"},
            .opened = {"onAppOpenAdShow"},
            .failedToShow = {"onAppOpenAdFailedToShow"}};
}

Format rewardedInterstitial(const char* className, Report failedToShow = {}) {
    return {.className = className,
            .load = "loadRwIntAds",
            .isLoaded = "isRwIntAdLoaded",
            .show = "showRwIntAd",
            .reportClass = className,
            .loaded = {"onRwIntLoaded"},
            .failed = {"onRwIntFailedToLoad"},
            .rewarded = {"onRwIntRewarded"},
            .closed = {"onRwIntClosed"},
            .failedToShow = std::move(failedToShow)};
}

Format banner(const char* className, const char* reportClass, Report loaded, Report failed) {
    return {className,
            "loadBannerAd",
            "isBannerAdsAvailable",
            "showBannerAd",
            reportClass,
            loaded,
            failed,
            {},
            {},
            true};
}

const std::vector<Format>& formats() {
    static const std::vector<Format> table = {
        admobVideo("loadRewardedVideoAd", "isAdsAvailable", "showRewardedAd"),
        admobVideo("loadInterstitialAd", "isInterstitialAdsAvailable", "showInterstitialAd"),
        admobInterstitial("FirebaseManager", "loadInterstitialAd2", "isInterstitialAdsAvailable2",
                          "showInterstitialAd2", "onFireAdmobInterstitial2AdLoaded",
                          "onFireAdmobInterstitial2AdFailedToLoad", "onFireAdmobInterstitial2AdClosed"),
        admobInterstitial("FirebaseManager", "loadInterstitialAd3", "isInterstitialAdsAvailable3",
                          "showInterstitialAd3", "onFireAdmobInterstitial3AdLoaded",
                          "onFireAdmobInterstitial3AdFailedToLoad", "onFireAdmobInterstitial3AdClosed"),
        admobInterstitial(
            "AdmobInterstitialColor2D", "loadInterstitialColor2DAd", "isInterstitialColor2DAdsAvailable",
            "showInterstitialColor2DAd", "onFireAdmobInterstitialColor2DAdLoaded",
            "onFireAdmobInterstitialColor2DAdFailedToLoad", "onFireAdmobInterstitialColor2DAdClosed"),
        admobInterstitial(
            "AdmobInterstitialJigsaw", "loadInterstitialJigsawAd", "isInterstitialJigsawAdsAvailable",
            "showInterstitialJigsawAd", "onFireAdmobInterstitialJigsawAdLoaded",
            "onFireAdmobInterstitialJigsawAdFailedToLoad", "onFireAdmobInterstitialJigsawAdClosed"),
        admobInterstitial("AdmobInterstitialSpin", "loadInterstitialSpinAd", "isInterstitialSpinAdsAvailable",
                          "showInterstitialSpinAd", "onFireAdmobInterstitialSpinAdLoaded",
                          "onFireAdmobInterstitialSpinAdFailedToLoad", "onFireAdmobInterstitialSpinAdClosed"),
        {"AdmobRewardedIsland",
         "loadRewardedIslandAd",
         "isRewardedIslandAdsAvailable",
         "showRewardedIslandAd",
         "AdmobRewardedIsland",
         {"onFireAdmobRewardedIslandAdLoaded", {""}},
         {"onFireAdmobRewardedIslandAdFailedToLoad", {"no advertisement"}},
         {"onFireAdMobRewardedIslandRewarded", {"reward", "currency", 10.0}},
         {"onFireAdmobRewardedIslandAdClosed", {""}}},

        video("ApplovinMaxAdsManager", "loadRewardedAd", "isRewardedAdLoaded", "showRewardedAd"),
        video("ApplovinMaxAdsManager", "loadInterstitialAd", "isInterstitialAdLoaded", "showInterstitialAd"),
        video("IronSourceManager", "loadRewardedAd", "isRewardedAdLoaded", "showRewardedAd"),
        video("IronSourceManager", "loadInterstitialAd", "isInterstitialAdLoaded", "showInterstitialAd"),
        video("UnityAdsManager", "loadUnityAds", "isUnityAdLoaded", "showUnityAd"),
        video("FBAudienceNetworkManager", "loadRewardedAd", "isRewardedAdLoaded", "showRewardedAd"),
        video("FBAudienceNetworkManager", "loadRewardedAd2", "isRewardedAdLoaded2", "showRewardedAd2"),
        video("FBAudienceNetworkManager", "initInterstitialAd", "isInterstitialAdLoaded",
              "showInterstitialAd"),
        {"FBAudienceNetworkManager",
         "initInterstitialAd2",
         "isInterstitialAdLoaded2",
         "showInterstitialAd2",
         "FBAudienceNetworkManager",
         {"onInterstitialLoad", {true, 0}},
         {"onInterstitialLoad", {false, 1001}},
         {},
         {"onInterstitialDismissed", {}}},

        interstitial("AdmobIntMedAdsAndroid"),
        interstitial("ApplovinMaxIntMedAdsAndroid"),
        interstitial("FBIntMedAdsAndroid"),
        interstitial("IronSourceIntMedAdsAndroid"),
        interstitial("UnityIntMedAdsAndroid"),
        rewardedInterstitial("IndividualRwIntAds"),
        rewardedInterstitial("AdmobRwIntAds", {"onRwIntFailedToShow"}),
        appOpen("AdmobAppOpenAdsAndroid"),

        banner("AdmobBannerAndroid", "AdmobBannerListener", {"onFireAdmobBannerAdLoaded", {""}},
               {"onFireAdmobBannerAdFailedToLoad", {""}}),
        banner("IronSourceManager", "IronSourceManager", {"onBannerAdLoaded", {}},
               {"onBannerAdLoadFailed", {}}),
        banner("ApplovinMaxAdsManager", "ApplovinMaxAdsManager", {"onBannerAdLoaded", {}},
               {"onBannerAdLoadFailed", {}}),
    };
    return table;
}

void send(const Format& format, const Report& message) {
    if (message.method) report(format.reportClass, message.method, message.arguments);
}

}  // namespace

Advertisements::Advertisements() {
    for (const Format& format : formats()) slots.push_back({&format});
}

std::optional<engine::Value> Advertisements::call(std::string_view className, std::string_view method) {
    for (Slot& slot : slots) {
        if (className != slot.format->className) continue;
        if (method == slot.format->isLoaded) return slot.state == State::loaded && outcome != Outcome::none;
        if (method == slot.format->load) {
            load(slot);
            return engine::Value();
        }
        if (method == slot.format->show) {
            show(slot);
            return engine::Value();
        }
    }
    return std::nullopt;
}

bool Advertisements::isNetwork(std::string_view className) {
    return std::ranges::any_of(formats(),
                               [className](const Format& format) { return className == format.className; });
}

void Advertisements::load(Slot& slot) {
    if (slot.unansweredLoads++ == 0) slot.loadingLeft = loadingSeconds;
}

void Advertisements::show(Slot& slot) {
    if (slot.format->isBanner) return;
    if (slot.state == State::loaded && outcome == Outcome::broken) {
        slot.state = State::empty;
        send(*slot.format,
             slot.format->failedToShow.method ? slot.format->failedToShow : slot.format->closed);
    } else if (slot.state == State::loaded && outcome != Outcome::none) {
        slot.state = State::showing;
        slot.showingLeft = showingSeconds;
        send(*slot.format, slot.format->opened);
    } else {
        send(*slot.format, slot.format->closed);
    }
}

void Advertisements::advance(double seconds) {
    for (Slot& slot : slots) {
        if (slot.state == State::showing) {
            slot.showingLeft -= seconds;
            if (slot.showingLeft <= 0) finish(slot, outcome == Outcome::watched);
        } else if (slot.unansweredLoads > 0) {
            slot.loadingLeft -= seconds;
            if (slot.loadingLeft <= 0) answerLoads(slot);
        }
    }
}

void Advertisements::answerLoads(Slot& slot) {
    const bool found = outcome != Outcome::none;
    slot.state = found ? State::loaded : State::empty;
    for (; slot.unansweredLoads > 0; --slot.unansweredLoads) {
        send(*slot.format, found ? slot.format->loaded : slot.format->failed);
    }
}

void Advertisements::finish(Slot& slot, bool rewarded) {
    slot.state = State::empty;
    if (rewarded) send(*slot.format, slot.format->rewarded);
    send(*slot.format, slot.format->closed);
}

std::optional<double> Advertisements::secondsLeft() const {
    for (const Slot& slot : slots) {
        if (slot.state == State::showing) return slot.showingLeft;
    }
    return std::nullopt;
}

void Advertisements::close() {
    for (Slot& slot : slots) {
        if (slot.state == State::showing) finish(slot, false);
    }
}

}  // namespace host
