#include "game/ads/AdMobController.h"

#include "game/ads/AdHelpers.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebase.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"
#include "game/reporting/PLOMNetworking.h"

int AdMobController::gemsForVideo() {
    constexpr int few = 6, usual = 8, many = 10;
    const int type = TagManager::getAdsRewardAmountType();
    return type == 1 ? few : type == 2 ? usual : many;
}

AdMobController* AdMobController::sharedManager() {
    return singleton<AdMobController>();
}

void AdMobController::countVideo() {
    AdHelpers::incrementSetting(adCounterKey);
    ++PLOMNetworking::getInstance()->adShowCount;
}

void AdMobController::initAdmob() {
    PLOMFirebase::initAdmob();
}

void AdMobController::loadAds(const std::string& unitId) {
    PLOMFirebase::loadRewardedVideoAd(unitId);
}

bool AdMobController::isAdsAvailable() {
    return PLOMFirebase::isAdsAvailable();
}

void AdMobController::showRewardAds() {
    PLOMFirebase::showRewardedAd();
    AdHelpers::sendSessionEvent("gaeAdsClicked");
}

void AdMobController::onRewardedVideoLoaded() {
    VideoAdsManager::sharedManager()->adLoadComplete();
}

void AdMobController::onRewardedVideoFailedToLoad() {
    VideoAdsManager::sharedManager()->adLoadFailed();
}

void AdMobController::onRewardedVideoFinished() {
    VideoAdsManager::sharedManager()->reward(gemsForVideo());
}

void AdMobController::onRewardedVideoClosed() {
    VideoAdsManager::sharedManager()->loadRewardAdsComplete();
}
