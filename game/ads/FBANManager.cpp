#include "game/ads/FBANManager.h"

#include <utility>

#include "game/ads/AdHelpers.h"
#include "game/app/Singleton.h"

FBANManager* FBANManager::sharedManager() {
    return singleton<FBANManager>();
}

void FBANManager::init() {
    AdHelpers::recordClass(typeid(this));
}

void FBANManager::onInterstitialLoad(bool loaded, int errorCode) {
    if (const auto receiver = std::exchange(loadingResponseDelegate, nullptr).lock())
        receiver->adsLoadingResponseForFBAN(loaded, errorCode);
}

void FBANManager::onInterstitialDismissed() {
    if (const auto receiver = std::exchange(interstitialDelegate, nullptr).lock())
        receiver->provideContentForFBAN("Interstitial");
}
