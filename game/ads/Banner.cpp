#include "game/ads/Banner.h"

#include "game/app/AdBridges.h"
#include "game/app/Config.h"
#include "game/app/TagManager.h"
#include "game/data/PlayerState.h"

namespace {

enum Network { admob = 1, ironSource = 2, applovin = 3 };
constexpr int bannerPosition = 1;  // one of the positions that the host defines

template <class Request>
void callIfLoaded(Request request) {
    const int network = TagManager::getBannerAdType();
    if (network == admob && AdmobBanner::isBannerAdsAvailable()) request(AdmobBanner{});
    if (network == ironSource && IronSourceAds::isBannerAdsAvailable()) request(IronSourceAds{});
    if (network == applovin && ApplovinMaxAds::isBannerAdsAvailable()) request(ApplovinMaxAds{});
}

}  // namespace

void Banner::load() {
    if (PlayerState::hasPurchased()) return;
    const Config* config = Config::sharedManager();
    const int network = TagManager::getBannerAdType();
    if (network == admob) {
        AdmobBanner::initBannerAd();
        AdmobBanner::loadBannerAd(config->admobBannerUnit);
    } else if (network == ironSource) {
        IronSourceAds::initBannerAd(config->ironSourceAppKey);
        IronSourceAds::loadBannerAd();
    } else if (network == applovin) {
        ApplovinMaxAds::initBannerAd(config->applovinBannerUnit);
        ApplovinMaxAds::loadBannerAd();
    }
}

void Banner::show() {
    if (PlayerState::hasPurchased()) return;
    callIfLoaded([](auto network) { network.showBannerAd(bannerPosition); });
}

void Banner::remove() {
    callIfLoaded([](auto network) { network.removeBannerAd(); });
}
