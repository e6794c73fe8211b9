#include "game/ads/InterstitialMediation.h"

#include "game/ads/AdHelpers.h"
#include "game/app/Config.h"

namespace {

constexpr float startSeconds = 1, firstLoadSeconds = 3;
constexpr int restartPlacements = 2;  // number of placements to retry, from the end of the order

}  // namespace

void InterstitialMediation::init() {
    AdHelpers::incrementSetting(kind.counterKey);
}

// Safe to capture `this`: the managers outlive the HUD, which owns these timers.
void InterstitialMediation::lazyInitializeAds() {
    AdHelpers::after(startSeconds, [this] {
        initialized = true;
        initDependencyAds();
        AdHelpers::after(firstLoadSeconds, [this] { loadAds(); });
    });
}

void InterstitialMediation::searchOrderArrived() {
    if (!initialized) return;
    initDependencyAds();
    if (waitsForOrder) loadAds();
}

void InterstitialMediation::restartAdLoad() {
    if (searchOrderIndex < orderLength()) return;
    searchOrderIndex = std::max(orderLength() - restartPlacements, 0);
    loadAds();
}

void InterstitialMediation::loadAds() {
    waitsForOrder = orderLength() == 0;
    if (searchOrderIndex >= orderLength()) {
        currentAdCode = 0;
        return;
    }
    currentAdCode = searchOrder()[searchOrderIndex];
    currentFormat = AdFormat::find(kind.formats, currentAdCode);
    currentUnitId = Config::sharedManager()->adUnitId(currentAdCode);
    if (!currentFormat || currentUnitId == AdHelpers::noUnit) return onFailedToLoad();
    report(AdStage::requestSent);
    currentFormat->load(currentUnitId);
}

bool InterstitialMediation::isAdsAvailable() const {
    return AdHelpers::adsHaveStarted() && currentFormat && currentFormat->isLoaded(currentUnitId);
}

bool InterstitialMediation::show() {
    if (!isAdsAvailable()) return false;
    AdHelpers::sendSessionEvent(kind.showEvent);
    report(AdStage::shown);
    currentFormat->show(currentUnitId);
    return true;
}

void InterstitialMediation::stepBack() {
    searchOrderIndex = std::max(searchOrderIndex - 1, 0);
}

void InterstitialMediation::onLoaded() {
    report(AdStage::loadComplete);
    stepBack();
    AdHelpers::sendSessionEvent(kind.loadEvent);
}

void InterstitialMediation::onFailedToLoad() {
    report(AdStage::loadFailed);
    ++searchOrderIndex;
    loadAds();
}

void InterstitialMediation::onFailedToShow() {
    stepBack();
    loadAds();
}

void InterstitialMediation::onClosed() {
    report(AdStage::completed);
    AdHelpers::incrementSetting(kind.counterKey);
    ++closedCount;
    notifyClosed();
    stepBack();
    loadAds();
}
