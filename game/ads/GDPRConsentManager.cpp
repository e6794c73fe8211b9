#include "game/ads/GDPRConsentManager.h"

#include "game/ads/InterStitialAdsManager.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/AdBridges.h"

void GDPRConsentManager::getConsent() {
    GDPRConsent::getConsent();
}

void GDPRConsentManager::onConsentResult() {
    VideoAdsManager::sharedManager()->initializeAds();
    InterStitialAdsManager::sharedManager()->lazyInitializeAds();
}
