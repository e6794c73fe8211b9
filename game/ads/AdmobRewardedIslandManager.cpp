#include "game/ads/AdmobRewardedIslandManager.h"

#include <utility>

#include "game/ads/AdHelpers.h"
#include "game/ads/AdMobController.h"
#include "game/app/AdBridges.h"
#include "game/app/Config.h"
#include "game/app/GameApplication.h"
#include "game/app/Singleton.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

constexpr int gemsForVideo = 10;

void report(AdStage stage, const std::string& source = GameApplication::sharedApplication()->adSourceTag) {
    PLOMNetworking::getInstance()->sendUserAdStatus(stage, "BJEnd_" + source);
}

}  // namespace

AdmobRewardedIslandManager* AdmobRewardedIslandManager::sharedManager() {
    return singleton<AdmobRewardedIslandManager>();
}

void AdmobRewardedIslandManager::init() {
    AdHelpers::recordClass(typeid(this));
}

void AdmobRewardedIslandManager::initRewardedIslandAd() {
    AdmobRewardedIsland::initRewardedIslandAd();
    AdMobController::countVideo();
    report(AdStage::requestSent, "init");
}

void AdmobRewardedIslandManager::showRewardedIslandAd() {
    AdHelpers::clearReward();
    AdmobRewardedIsland::showRewardedIslandAd();
    report(AdStage::shown);
}

void AdmobRewardedIslandManager::onFireAdmobRewardedIslandAdLoaded() {
    report(AdStage::loadComplete);
}

void AdmobRewardedIslandManager::onFireAdmobRewardedIslandAdFailedToLoad() {
    report(AdStage::loadFailed);
}

void AdmobRewardedIslandManager::onFireAdMobRewardedIslandRewarded() {
    AdHelpers::storeReward(gemsForVideo);
    report(AdStage::completed);
    AdMobController::countVideo();
    report(AdStage::requestSent);
}

void AdmobRewardedIslandManager::onFireAdmobRewardedIslandAdClosed() {
    AdmobRewardedIsland::loadRewardedIslandAd(Config::sharedManager()->admobRewardedIslandUnit);
    if (const auto receiver = std::exchange(delegate, nullptr).lock())
        receiver->provideContentForViewAdd(VideoAdsDelegate::closedTag);
    report(AdStage::closed);
}
