#include "game/ads/AppOpenAdsManager.h"

#include "game/ads/AdHelpers.h"
#include "game/app/AdBridges.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Singleton.h"
#include "game/data/PlayerState.h"

AppOpenAdsManager* AppOpenAdsManager::sharedManager() {
    return singleton<AppOpenAdsManager>();
}

void AppOpenAdsManager::init() {
    AdHelpers::recordClass(typeid(this));
}

void AppOpenAdsManager::onAppOpenAdLoaded() {
    if (!PlayerState::hasPurchased()) AdmobAppOpenAds::showAppOpenAd();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeAppOpenAdLoaded");
}

void AppOpenAdsManager::onAppOpenAdFailedToLoad() {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeAppOpenAdFailedToLoad");
}

void AppOpenAdsManager::onAppOpenAdShow() {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeAppOpenAdShowed");
}

void AppOpenAdsManager::onAppOpenAdFailedToShow() {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeAppOpenAdFailedToShow");
}

void AppOpenAdsManager::onAppOpenAdClosed() {
    PLOMFirebaseManager::sendAnalyticsEvent("gaeAppOpenAdClosed");
}
