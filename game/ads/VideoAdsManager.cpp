#include "game/ads/VideoAdsManager.h"

#include <utility>

#include "engine/files/Settings.h"
#include "game/ads/AdFormat.h"
#include "game/ads/AdHelpers.h"
#include "game/ads/AdMobController.h"
#include "game/ads/AdTierManager.h"
#include "game/ads/Banner.h"
#include "game/ads/EarnedGems.h"
#include "game/ads/FBANManager.h"
#include "game/ads/InterStitialAdsManager.h"
#include "game/app/AdBridges.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/PLOMFirebase.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/PLOMTenjinManager.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

using Type = VideoAdsManager::VideoAdsType;
using UnitId = AdFormat::UnitId;

constexpr float firstLoadSeconds = 7, searchPause = 60;
constexpr int gemsForInterstitial = 2;
// After this time an interstitial's report isn't expected any more.
constexpr float interstitialLoadSeconds = 10, interstitialShowSeconds = 60;
constexpr int stepsBack = 2;  // number of placements to go back before the next search

// The first format is also used for unknown codes.
constexpr AdFormat formats[] = {
    {int(Type::AdmobRewarded), 201, 300, AdMobController::loadAds,
     withoutUnit<AdMobController::isAdsAvailable>, withoutUnit<AdMobController::showRewardAds>},
    {int(Type::AdmobInterstitial), 401, 500,
     [](UnitId unit) {
         PLOMFirebase::initInterstitialAd();
         PLOMFirebaseManager::loadInterstitialAd(unit);
     },
     withoutUnit<PLOMFirebaseManager::isInterstitialAdsAvailable>,
     withoutUnit<PLOMFirebaseManager::showInterstitialAd>},
    {int(Type::FanRewarded), 101, 200, FBAN::loadRewardedAd, withoutUnit<FBAN::isRewardedAdLoaded>,
     [](UnitId) {
         FBAN::showRewardedAd();
         AdHelpers::sendSessionEvent("gaeAdsClicked_FBAN");
     }},
    {int(Type::FanInterstitial), 301, 400, FBAN::initInterstitialAd,
     withoutUnit<FBAN::isInterstitialAdLoaded>, withoutUnit<FBAN::showInterstitialAd>},
    {int(Type::IronSourceRewarded), 501, 600,
     [](UnitId unit) {
         if (!IronSourceAds::isRewardedAdLoaded(unit)) IronSourceAds::loadRewardedAd(unit);
     },
     IronSourceAds::isRewardedAdLoaded, IronSourceAds::showRewardedAd},
    {int(Type::IronSourceInterstitial), 601, 700, IronSourceAds::loadInterstitialAd,
     IronSourceAds::isInterstitialAdLoaded, IronSourceAds::showInterstitialAd},
    {int(Type::ApplovinMaxRewarded), 701, 800,
     [](UnitId unit) {
         ApplovinMaxAds::initRewardedAd(unit);
         ApplovinMaxAds::loadRewardedAd();
     },
     withoutUnit<ApplovinMaxAds::isRewardedAdLoaded>, withoutUnit<ApplovinMaxAds::showRewardedAd>},
    {int(Type::ApplovinMaxInterstitial), 801, 900,
     [](UnitId unit) {
         ApplovinMaxAds::initInterstitialAd(unit);
         ApplovinMaxAds::loadInterstitialAd();
     },
     withoutUnit<ApplovinMaxAds::isInterstitialAdLoaded>, withoutUnit<ApplovinMaxAds::showInterstitialAd>},
    {int(Type::UnityAds), 901, 1100, UnityNetworkAds::loadUnityAds, UnityNetworkAds::isUnityAdLoaded,
     UnityNetworkAds::showUnityAd},
    {int(Type::AdmobRewardedInterstitial), 1201, 1300, RewardedInterstitial::loadRwIntAds,
     withoutUnit<RewardedInterstitial::isRwIntAdLoaded>, withoutUnit<RewardedInterstitial::showRwIntAd>},
};

const AdFormat& formatOf(int code) {
    const AdFormat* format = AdFormat::find(formats, code);
    return format ? *format : formats[0];
}

// Interstitials need timeouts, because some hosts report them to other classes or not at all.
bool isInterstitial(const AdFormat& format) {
    const Type type = static_cast<Type>(format.type);
    return type == Type::AdmobInterstitial || type == Type::FanInterstitial ||
           type == Type::IronSourceInterstitial || type == Type::ApplovinMaxInterstitial;
}

int orderLength() {
    return static_cast<int>(PLOMFirebaseManager::sharedManager()->adSearchOrder.size());
}

void report(AdStage stage) {
    const bool isLoadResult = stage == AdStage::loadComplete || stage == AdStage::loadFailed;
    PLOMNetworking::getInstance()->sendUserAdStatus(
        stage, isLoadResult ? "0" : GameApplication::sharedApplication()->adSourceTag);
}

bool isSecondPlacementInterstitial() {
    return FBANManager::sharedManager()->secondPlacementMode == FBANManager::asInterstitial;
}

}  // namespace

VideoAdsManager* VideoAdsManager::sharedManager() {
    return singleton<VideoAdsManager>();
}

Type VideoAdsManager::getAdTypeFromSearchOrder(int code) {
    return static_cast<Type>(formatOf(code).type);
}

void VideoAdsManager::initializeAds() {
    if (std::exchange(initialized, true)) return;
    if (GameApplication::isTestMode()) FBAN::setTestSettings();
    AdMobController::sharedManager()->initAdmob();
    initDependencyAds();
    Banner::load();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInterstitial_Load");
    AdHelpers::after(firstLoadSeconds, [] { sharedManager()->loadAdsAfterDelay(); });
}

void VideoAdsManager::initDependencyAds() {
    const Config* config = Config::sharedManager();
    InterStitialAdsManager* networks = InterStitialAdsManager::sharedManager();
    for (const Type type : adsTypes) {
        if (type == Type::IronSourceRewarded || type == Type::IronSourceInterstitial) {
            if (!std::exchange(networks->ironSourceStarted, true))
                IronSourceAds::initIronSourceAds(config->ironSourceAppKey);
        } else if (type == Type::ApplovinMaxRewarded || type == Type::ApplovinMaxInterstitial) {
            if (!std::exchange(networks->applovinStarted, true)) ApplovinMaxAds::initApplovinMax();
        } else if (type == Type::UnityAds) {
            if (!std::exchange(networks->unityStarted, true))
                UnityNetworkAds::initUnityAds(config->unityGameId);
        }
    }
}

void VideoAdsManager::searchOrderArrived() {
    if (!initialized) return;
    initDependencyAds();
    if (waitsForOrder) loadAds();
}

void VideoAdsManager::loadAdsAfterDelay() {
    loadAds();
    if (TagManager::getAdsystemValue() != FBANManager::secondPlacementWanted) return;
    FBAN::initRewardedAd2();
    FBAN::loadRewardedAd2(Config::sharedManager()->fanRewardedUnit2);
}

void VideoAdsManager::loadAds() {
    waitsForOrder = orderLength() == 0;
    if (searchOrderIndex >= orderLength()) return;
    PLOMFirebaseManager* remote = PLOMFirebaseManager::sharedManager();
    remote->currentAdCode = remote->adSearchOrder[searchOrderIndex];
    currentFormat = &formatOf(remote->currentAdCode);
    loadReported = false;
    currentUnitId = Config::sharedManager()->adUnitId(remote->currentAdCode);
    if (currentUnitId == AdHelpers::noUnit) return adLoadFailed();
    report(AdStage::requestSent);
    if (isInterstitial(*currentFormat))
        callUnlessReported(interstitialLoadSeconds, &VideoAdsManager::adLoadFailed);
    currentFormat->load(currentUnitId);
}

void VideoAdsManager::callUnlessReported(float seconds, void (VideoAdsManager::*missingReport)()) {
    AdHelpers::after(seconds, [missingReport, before = reportCount] {
        if (sharedManager()->reportCount == before) (sharedManager()->*missingReport)();
    });
}

void VideoAdsManager::adLoadFailed() {
    ++reportCount;
    if (++searchOrderIndex >= orderLength()) {
        PLOMFirebaseManager::sharedManager()->currentAdCode = 0;
        AdHelpers::after(searchPause, [] { sharedManager()->maySearchAgain = true; });
        return;
    }
    loadAds();
    report(AdStage::loadFailed);
}

void VideoAdsManager::adLoadComplete() {
    ++reportCount;
    loadReported = true;
    showReadySign(true);
    searchOrderIndex = std::max(searchOrderIndex - stepsBack, 0);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeRewardVideo", "AdsReceived");
    report(AdStage::loadComplete);
}

void VideoAdsManager::pollLoad() {
    const Type type = currentFormat ? static_cast<Type>(currentFormat->type) : Type::none;
    if (type != Type::UnityAds && type != Type::IronSourceRewarded && type != Type::IronSourceInterstitial)
        return;
    currentFormat->isLoaded(currentUnitId) ? adLoadComplete() : adLoadFailed();
}

void VideoAdsManager::restartAdLoad() {
    if (!initialized || searchOrderIndex < orderLength()) return;
    searchOrderIndex = std::max(orderLength() - stepsBack, 0);
    loadAds();
    report(AdStage::loadFailed);
}

bool VideoAdsManager::isVideoAdsAvailable() {
    if (!AdHelpers::adsHaveStarted()) return false;
    VideoAdsManager* manager = sharedManager();
    manager->initializeAds();  // in case the consent form is never answered
    if (std::exchange(manager->maySearchAgain, false) && manager->searchOrderIndex >= orderLength()) {
        manager->searchOrderIndex = 0;
        manager->loadAds();
    }
    const AdFormat* format = manager->currentFormat;
    // If the host didn't report the interstitial's load, it won't report its reward either.
    if (!format || (isInterstitial(*format) && !manager->loadReported)) return false;
    return format->isLoaded(manager->currentUnitId);
}

void VideoAdsManager::beginShow(engine::Delegate<VideoAdsDelegate> delegate) {
    AdHelpers::clearReward();
    pendingDelegate = std::move(delegate);
    showing = true;
    report(AdStage::shown);
}

void VideoAdsManager::showVideoAds(engine::Delegate<VideoAdsDelegate> delegate) {
    if (!isVideoAdsAvailable()) return;
    AdHelpers::sendSessionEvent("gaeAdsShow");
    showReadySign(false);
    beginShow(std::move(delegate));
    if (isInterstitial(*currentFormat))
        callUnlessReported(interstitialShowSeconds, &VideoAdsManager::loadRewardAdsComplete);
    currentFormat->show(currentUnitId);
}

bool VideoAdsManager::isVideoAdsAvailable2() {
    return isSecondPlacementInterstitial() ? FBAN::isInterstitialAdLoaded2() : FBAN::isRewardedAdLoaded2();
}

void VideoAdsManager::showVideoAds2(engine::Delegate<VideoAdsDelegate> delegate) {
    if (!isVideoAdsAvailable2()) return;
    beginShow(std::move(delegate));
    FBANManager::sharedManager()->adsystemValue = FBANManager::secondPlacementShowing;
    if (isSecondPlacementInterstitial())
        FBAN::showInterstitialAd2();
    else
        FBAN::showRewardedAd2();
    AdHelpers::sendSessionEvent("gaeAdsClicked_FB_PL01");
}

void VideoAdsManager::reward(int amount) {
    AdHelpers::storeReward(amount);
    AdHelpers::sendSessionEvent("gaeAdsShowCompleted");
    report(AdStage::completed);
}

void VideoAdsManager::loadRewardAdsComplete() {
    if (!std::exchange(showing, false)) return;  // a close may be reported twice but must pay only once
    ++reportCount;
    if (std::exchange(freeGemsReward, true)) {
        EarnedGems::reveal(engine::Settings::getInt(watchAdRewardAmountKey), freeGemsFigure);
    } else if (const auto receiver = std::exchange(pendingDelegate, nullptr).lock()) {
        receiver->provideContentForViewAdd(VideoAdsDelegate::closedTag);
        if (AdHelpers::hasReward()) AdTierManager::sharedManager()->adCountIncrement();
    }
    videoAdsShowCompleted();
    loadAds();
}

void VideoAdsManager::loadInterstitialComplete() {
    EarnedGems::reveal(gemsForInterstitial, freeGemsFigure);
}

void VideoAdsManager::videoAdsShowCompleted() {
    ++GameApplication::sharedApplication()->sessionVideoAdsShown;
    AdHelpers::incrementSetting("videoAdsImpression");
    AdMobController::countVideo();
    if (TagManager::getIsTenjinEnabled() == 1)
        PLOMTenjinManager::sharedManager()->incrementConversionValueForImpression();
}

bool VideoAdsManager::setConnectedToInternet() {
    connectedToInternet = PLOMApplicationWrapper::isConnectedToInternet();
    return connectedToInternet;
}
