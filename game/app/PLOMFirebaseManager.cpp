#include "game/app/PLOMFirebaseManager.h"

#include <algorithm>
#include <utility>

#include "engine/files/Settings.h"
#include "game/ads/AdBridges.h"
#include "game/app/Config.h"
#include "game/app/OfThisRun.h"
#include "game/app/PLOMFirebase.h"
#include "game/app/PLOMTenjin.h"
#include "game/app/SessionTime.h"
#include "game/app/TagManager.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

std::vector<int> takeOrder(std::vector<int> fetched, std::vector<int>& order) {
    if (!fetched.empty()) order = fetched;
    return fetched;
}

template <class Type, class TypeOf>
void addNetworks(const std::vector<int>& order, std::vector<Type>& types, TypeOf typeOf) {
    for (const int code : order) {
        const Type type = typeOf(code);
        if (std::find(types.begin(), types.end(), type) == types.end()) types.push_back(type);
    }
}

}  // namespace

PLOMFirebaseManager* PLOMFirebaseManager::sharedManager() {
    return ofThisRun<PLOMFirebaseManager>();
}

void PLOMFirebaseManager::sendAnalyticsEvent(const std::string& name, const std::string& parameter,
                                             const std::string& value, int flag) {
    const int service = TagManager::getAnalyticsService();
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
    return takeOrder(TagManager::getAdSearchOrder(), adSearchOrder);
}

std::vector<int> PLOMFirebaseManager::loadIntAdSearchOrder() {
    return takeOrder(TagManager::getIntAdSearchOrder(), intAdSearchOrder);
}

std::vector<int> PLOMFirebaseManager::loadRwIntAdSearchOrder() {
    return takeOrder(TagManager::getRwIntAdSearchOrder(), rwIntAdSearchOrder);
}

void PLOMFirebaseManager::onRemoteFetchCompleted() {
    loadAdSearchOrder();
    addNetworks(adSearchOrder, adsTypes, VideoAdsManager::getAdTypeFromSearchOrder);
    loadIntAdSearchOrder();
    addNetworks(intAdSearchOrder, intAdsTypes, InterStitialAdsManager::getAdTypeFromSearchOrder);
    loadRwIntAdSearchOrder();
    addNetworks(rwIntAdSearchOrder, rwIntAdsTypes, RWINTAdsManager::getAdTypeFromSearchOrder);
    VideoAdsManager::sharedManager()->searchOrderArrived();
    InterStitialAdsManager::sharedManager()->searchOrderArrived();
    RWINTAdsManager::sharedManager()->searchOrderArrived();
    if (TagManager::getIsTenjinEnabled() == 1) PLOMTenjin::initTenjin(Config::sharedManager()->tenjinKey);
    if (sessionNumber() == 1) {
        PLOMNetworking::getInstance()->sendCustomEvent("game_open");
    }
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
    if (const auto told = std::exchange(ad3Delegate, nullptr)) told(text);
    PLOMFirebase::initInterstitialAd3();
    PLOMFirebase::loadInterstitialAd3(Config::sharedManager()->admobInterstitialUnit3);
    sendAnalyticsEvent("gaeInterstitial_Load");
}
