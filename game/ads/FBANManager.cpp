#include "game/ads/FBANManager.h"

#include <utility>

#include "game/ads/AdSteps.h"
#include "game/app/OfThisRun.h"

FBANManager* FBANManager::sharedManager() {
    return ofThisRun<FBANManager>();
}

void FBANManager::init() {
    AdSteps::recordClass(typeid(this));
}

void FBANManager::onInterstitialLoad(bool loaded, int errorCode) {
    if (const auto receiver = std::exchange(loadingResponseDelegate, nullptr).hold())
        receiver->adsLoadingResponseForFBAN(loaded, errorCode);
}

void FBANManager::onInterstitialDismissed() {
    if (const auto receiver = std::exchange(interstitialDelegate, nullptr).hold())
        receiver->provideContentForFBAN("Interstitial");
}
