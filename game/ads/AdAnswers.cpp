#include "game/ads/AdAnswers.h"

#include "game/ads/AdHelpers.h"
#include "game/ads/AdMobController.h"
#include "game/ads/AdmobRewardedIslandManager.h"
#include "game/ads/AppOpenAdsManager.h"
#include "game/ads/FBANManager.h"
#include "game/ads/GDPRConsentManager.h"
#include "game/ads/InterStitialAdsManager.h"
#include "game/ads/InterstitialSlot.h"
#include "game/ads/RWINTAdsManager.h"
#include "game/app/AdBridges.h"
#include "game/app/Singleton.h"

// The first report on a network's banner records its manager for crash reports. All others are ignored.
template <class Self>
struct BannerManager {
    static Self* sharedManager() { return singleton<Self>(); }
    void init() { AdHelpers::recordClass(typeid(Self*)); }
};
struct AdmobBannerManager : BannerManager<AdmobBannerManager> {};
struct ApplovinMaxAdsManager : BannerManager<ApplovinMaxAdsManager> {};
struct IronSourceAdsManager : BannerManager<IronSourceAdsManager> {};

namespace {

using host::Arguments;

// Forwards a report without its arguments.
template <class Manager, class Operation>
void relay(const char* hostClass, const char* report, Operation operation) {
    host::listen(hostClass, report,
                 [operation](const Arguments&) { (Manager::sharedManager()->*operation)(); });
}

// The first of these reports creates the manager. They have no other effect.
template <class Manager>
void createManagerOnReport(const char* hostClass, const std::vector<std::string>& reports) {
    for (const std::string& report : reports)
        host::listen(hostClass, report, [](const Arguments&) { Manager::sharedManager(); });
}

void ignore(const char* hostClass, const std::vector<std::string>& reports) {
    for (const std::string& report : reports) host::listen(hostClass, report, [](const Arguments&) {});
}

void listenToVideos() {
    using Video = AdMobController;
    for (const char* network :
         {FBAN::hostClass, ApplovinMaxAds::hostClass, IronSourceAds::hostClass, UnityNetworkAds::hostClass}) {
        relay<Video>(network, "onRewardedAdLoaded", &Video::onRewardedVideoLoaded);
        relay<Video>(network, "onRewardedError", &Video::onRewardedVideoFailedToLoad);
        relay<Video>(network, "onRewardedVideoCompleted", &Video::onRewardedVideoFinished);
        relay<Video>(network, "onRewardedVideoClosed", &Video::onRewardedVideoClosed);
    }
    const char* firebase = "FirebaseManager";
    relay<Video>(firebase, "onFireAdmobRewardedVideoAdLoaded", &Video::onRewardedVideoLoaded);
    relay<Video>(firebase, "onFireAdmobRewardedVideoAdFailedToLoad", &Video::onRewardedVideoFailedToLoad);
    relay<Video>(firebase, "onFireAdMobRewarded", &Video::onRewardedVideoFinished);
    relay<Video>(firebase, "onFireAdmobRewardedVideoAdClosed", &Video::onRewardedVideoClosed);
    const char* admob = RewardedInterstitial::hostClass;
    relay<Video>(admob, "onRwIntLoaded", &Video::onRewardedVideoLoaded);
    relay<Video>(admob, "onRwIntFailedToLoad", &Video::onRewardedVideoFailedToLoad);
    relay<Video>(admob, "onRwIntRewarded", &Video::onRewardedVideoFinished);
    relay<Video>(admob, "onRwIntClosed", &Video::onRewardedVideoClosed);
    // Treated as a close, because otherwise the caller would wait for ever and no further video would load.
    relay<Video>(admob, "onRwIntFailedToShow", &Video::onRewardedVideoClosed);

    using Island = AdmobRewardedIslandManager;
    const char* island = AdmobRewardedIsland::hostClass;
    relay<Island>(island, "onFireAdmobRewardedIslandAdLoaded", &Island::onFireAdmobRewardedIslandAdLoaded);
    relay<Island>(island, "onFireAdmobRewardedIslandAdFailedToLoad",
                  &Island::onFireAdmobRewardedIslandAdFailedToLoad);
    relay<Island>(island, "onFireAdMobRewardedIslandRewarded", &Island::onFireAdMobRewardedIslandRewarded);
    relay<Island>(island, "onFireAdmobRewardedIslandAdClosed", &Island::onFireAdmobRewardedIslandAdClosed);
}

void listenToInterstitials() {
    using Plain = InterStitialAdsManager;
    for (const char* network :
         {AdmobIntMedAds::hostClass, FBIntMedAds::hostClass, ApplovinIntMedAds::hostClass,
          IronSourceIntMedAds::hostClass, UnityIntMedAds::hostClass}) {
        relay<Plain>(network, "onIntLoaded", &Plain::onLoaded);
        relay<Plain>(network, "onIntFailedToLoad", &Plain::onFailedToLoad);
        relay<Plain>(network, "onIntFailedToShow", &Plain::onFailedToShow);
        relay<Plain>(network, "onIntClosed", &Plain::onClosed);
    }
    using Rewarded = RWINTAdsManager;
    const char* admob = IndividualRwIntAds::hostClass;
    relay<Rewarded>(admob, "onRwIntLoaded", &Rewarded::onLoaded);
    relay<Rewarded>(admob, "onRwIntFailedToLoad", &Rewarded::onFailedToLoad);
    relay<Rewarded>(admob, "onRwIntRewarded", &Rewarded::onRwIntRewarded);
    relay<Rewarded>(admob, "onRwIntClosed", &Rewarded::onClosed);
    ignore(admob, {"onRwIntFailedToShow"});

    for (const char* network : {ApplovinMaxAds_Fight::hostClass, ApplovinMaxAds_Jump::hostClass})
        ignore(network, {"onInterstitialAdError", "onInterstitialAdLoaded", "onInterstitialAdClosed"});
}

template <class Slot>
void listenToSlot(const char* hostClass) {
    const std::string prefix = std::string("onFire") + hostClass;
    host::listen(hostClass, prefix + "AdClosed", [](const Arguments& sent) {
        Slot::sharedManager()->onClosed(host::argument(sent, 0).asText());
    });
    createManagerOnReport<Slot>(hostClass, {prefix + "AdLoaded", prefix + "AdFailedToLoad"});
}

void listenToFacebook() {
    host::listen(FBAN::hostClass, "onInterstitialLoad", [](const Arguments& sent) {
        FBANManager::sharedManager()->onInterstitialLoad(host::argument(sent, 0).asBool(),
                                                         host::argument(sent, 1).asInt());
    });
    relay<FBANManager>(FBAN::hostClass, "onInterstitialDismissed", &FBANManager::onInterstitialDismissed);
    createManagerOnReport<FBANManager>(
        FBAN::hostClass, {"onInterstitialDisplayed", "onError", "onAdLoaded", "onAdClicked",
                          "onLoggingImpression", "onRewardedAdClicked", "onRewardedLoggingImpression"});
}

void listenToBanners() {
    createManagerOnReport<AdmobBannerManager>(
        "AdmobBannerListener",
        {"onFireAdmobBannerAdLoaded", "onFireAdmobBannerAdFailedToLoad", "onFireAdmobBannerAdClosed"});
    const std::vector<std::string> reports = {"onBannerAdLoaded", "onBannerAdLoadFailed", "onBannerAdClicked",
                                              "onBannerAdShow", "onBannerAdRemove"};
    createManagerOnReport<ApplovinMaxAdsManager>(ApplovinMaxAds::hostClass, reports);
    createManagerOnReport<IronSourceAdsManager>(IronSourceAds::hostClass, reports);
}

void listenToAppOpen() {
    using AppOpen = AppOpenAdsManager;
    const char* admob = AdmobAppOpenAds::hostClass;
    relay<AppOpen>(admob, "onAppOpenAdLoaded", &AppOpen::onAppOpenAdLoaded);
    relay<AppOpen>(admob, "onAppOpenAdFailedToLoad", &AppOpen::onAppOpenAdFailedToLoad);
    relay<AppOpen>(admob, "onAppOpenAdShow", &AppOpen::onAppOpenAdShow);
    relay<AppOpen>(admob, "onAppOpenAdFailedToShow", &AppOpen::onAppOpenAdFailedToShow);
    relay<AppOpen>(admob, "onAppOpenAdClosed", &AppOpen::onAppOpenAdClosed);
}

}  // namespace

void listenToAdNetworks() {
    host::listen(GDPRConsent::hostClass, "onConsentResult",
                 [](const Arguments&) { GDPRConsentManager::onConsentResult(); });
    listenToVideos();
    listenToInterstitials();
    listenToSlot<AdmobInterstitialColor2DManager>(AdmobInterstitialColor2D::hostClass);
    listenToSlot<AdmobInterstitialJigsawManager>(AdmobInterstitialJigsaw::hostClass);
    listenToSlot<AdmobInterstitialSpinManager>(AdmobInterstitialSpin::hostClass);
    listenToFacebook();
    listenToBanners();
    listenToAppOpen();
}
