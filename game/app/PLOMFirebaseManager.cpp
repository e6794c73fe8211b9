#include "game/app/PLOMFirebaseManager.h"

#include <utility>

#include "engine/files/Settings.h"
#include "game/app/AdBridges.h"
#include "game/app/Config.h"
#include "game/app/PLOMFirebase.h"
#include "game/app/Singleton.h"
#include "game/app/TagManager.h"

namespace {

std::vector<int> storeUnlessEmpty(std::vector<int> fetched, std::vector<int>& order) {
    if (!fetched.empty()) order = fetched;
    return fetched;
}

}  // namespace

PLOMFirebaseManager* PLOMFirebaseManager::sharedManager() {
    return singleton<PLOMFirebaseManager>();
}

void PLOMFirebaseManager::sendAnalyticsEvent(const std::string& name, const std::string& parameter,
                                             const std::string& value, int flag) {
    const int service = TagManager::getAnalyticsService();  // 0 both, 1 Firebase, 2 Google Analytics
    if (service == 0 || service == 1) PLOMFirebase::sendAnalyticsEvent(name, parameter, value, flag);
    if (service == 0 || service == 2) PLOMFirebase::sendGoogleAnalyticsEvent(name, parameter, value, flag);
    FBAN::sendAnalyticsEvent(name, parameter, value, flag);
}

void PLOMFirebaseManager::setCurrentScreen(const std::string& screenName, const std::string& screenClass) {
    PLOMFirebase::setCurrentScreen(screenName, screenClass);
}

std::string PLOMFirebaseManager::getRemoteConfigValue(const std::string& key) {
    return PLOMFirebase::getRemoteConfigValue(key);
}

std::vector<int> PLOMFirebaseManager::loadAdSearchOrder() {
    return storeUnlessEmpty(TagManager::getAdSearchOrder(), adSearchOrder);
}

std::vector<int> PLOMFirebaseManager::loadIntAdSearchOrder() {
    return storeUnlessEmpty(TagManager::getIntAdSearchOrder(), intAdSearchOrder);
}

std::vector<int> PLOMFirebaseManager::loadRwIntAdSearchOrder() {
    return storeUnlessEmpty(TagManager::getRwIntAdSearchOrder(), rwIntAdSearchOrder);
}

void PLOMFirebaseManager::loadInterstitialAd(const std::string& unitId) {
    PLOMFirebase::loadInterstitialAd(unitId);
    sendAnalyticsEvent("gaeInterstitial_Load");
}

void PLOMFirebaseManager::showInterstitialAd() {
    PLOMFirebase::showInterstitialAd();
    sendAnalyticsEvent("gaeInterstitial_Show");
}

bool PLOMFirebaseManager::isInterstitialAdsAvailable() {
    return PLOMFirebase::isInterstitialAdsAvailable();
}

void PLOMFirebaseManager::onFireAdmobInterstitial2AdClosed(const std::string&) {
    PLOMFirebase::initInterstitialAd2();
    PLOMFirebase::loadInterstitialAd2(Config::sharedManager()->admobInterstitialUnit2);
    sendAnalyticsEvent("gaeInterstitial_Load");
}

void PLOMFirebaseManager::onFireAdmobInterstitial3AdClosed(const std::string& text) {
    if (const auto callback = std::exchange(ad3Delegate, nullptr)) callback(text);
    PLOMFirebase::initInterstitialAd3();
    PLOMFirebase::loadInterstitialAd3(Config::sharedManager()->admobInterstitialUnit3);
    sendAnalyticsEvent("gaeInterstitial_Load");
}
