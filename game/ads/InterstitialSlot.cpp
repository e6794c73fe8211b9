#include "game/ads/InterstitialSlot.h"

#include <utility>

#include "game/ads/AdHelpers.h"
#include "game/app/AdBridges.h"
#include "game/app/Config.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Singleton.h"
#include "game/data/PlayerState.h"

void InterstitialSlot::load() {
    bridge.init();
    bridge.load(bridge.unitId);
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInterstitial_Load");
}

void InterstitialSlot::loadIfMissing() {
    if (!isAvailable()) load();
}

bool InterstitialSlot::showIfAvailable() {
    if (PlayerState::hasPurchased() || !isAvailable()) return false;
    bridge.show();
    PLOMFirebaseManager::sendAnalyticsEvent("gaeInterstitial_Show");
    return true;
}

void InterstitialSlot::onClosed(const std::string& text) {
    if (const auto receiver = std::exchange(delegate, nullptr)) receiver(text);
    load();
}

AdmobInterstitialColor2DManager* AdmobInterstitialColor2DManager::sharedManager() {
    return singleton<AdmobInterstitialColor2DManager>();
}

AdmobInterstitialColor2DManager::AdmobInterstitialColor2DManager()
    : InterstitialSlot({AdmobInterstitialColor2D::initInterstitialColor2DAd,
                        AdmobInterstitialColor2D::loadInterstitialColor2DAd,
                        AdmobInterstitialColor2D::isInterstitialColor2DAdsAvailable,
                        AdmobInterstitialColor2D::showInterstitialColor2DAd,
                        Config::sharedManager()->admobColouringInterstitialUnit}) {}

AdmobInterstitialJigsawManager* AdmobInterstitialJigsawManager::sharedManager() {
    return singleton<AdmobInterstitialJigsawManager>();
}

AdmobInterstitialJigsawManager::AdmobInterstitialJigsawManager()
    : InterstitialSlot({AdmobInterstitialJigsaw::initInterstitialJigsawAd,
                        AdmobInterstitialJigsaw::loadInterstitialJigsawAd,
                        AdmobInterstitialJigsaw::isInterstitialJigsawAdsAvailable,
                        AdmobInterstitialJigsaw::showInterstitialJigsawAd,
                        Config::sharedManager()->admobJigsawInterstitialUnit}) {
    AdHelpers::recordClass(typeid(this));
}

AdmobInterstitialSpinManager* AdmobInterstitialSpinManager::sharedManager() {
    return singleton<AdmobInterstitialSpinManager>();
}

AdmobInterstitialSpinManager::AdmobInterstitialSpinManager()
    : InterstitialSlot({AdmobInterstitialSpin::initInterstitialSpinAd,
                        AdmobInterstitialSpin::loadInterstitialSpinAd,
                        AdmobInterstitialSpin::isInterstitialSpinAdsAvailable,
                        AdmobInterstitialSpin::showInterstitialSpinAd,
                        Config::sharedManager()->admobSpinInterstitialUnit}) {
    AdHelpers::recordClass(typeid(this));
}
