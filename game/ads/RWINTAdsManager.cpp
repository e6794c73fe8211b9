#include "game/ads/RWINTAdsManager.h"

#include <utility>

#include "game/ads/AdHelpers.h"
#include "game/app/AdBridges.h"
#include "game/app/Constants.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Singleton.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

using Type = RWINTAdsManager::RWIntAdsType;

constexpr AdFormat formats[] = {
    {int(Type::AdmobRewardedInterstitial), 13401, 13500, IndividualRwIntAds::loadRwIntAds,
     withoutUnit<IndividualRwIntAds::isRwIntAdLoaded>, withoutUnit<IndividualRwIntAds::showRwIntAd>}};

}  // namespace

RWINTAdsManager* RWINTAdsManager::sharedManager() {
    return singleton<RWINTAdsManager>();
}

Type RWINTAdsManager::getAdTypeFromSearchOrder(int code) {
    return AdFormat::find(formats, code) ? Type::AdmobRewardedInterstitial : Type::none;
}

RWINTAdsManager::RWINTAdsManager()
    : InterstitialMediation({formats, rwIntAdCounterKey, "gaerwint_load", "gaerwint_Show"}) {}

void RWINTAdsManager::showAds(engine::Delegate<RWIntAdsDelegate> receiver) {
    if (!show()) return;
    delegate = std::move(receiver);
    isRewarded = false;
}

void RWINTAdsManager::onFailedToLoad() {
    AdHelpers::sendSessionEvent("gaerwint_load_failed");
    InterstitialMediation::onFailedToLoad();
}

const std::vector<int>& RWINTAdsManager::searchOrder() const {
    return PLOMFirebaseManager::sharedManager()->rwIntAdSearchOrder;
}

void RWINTAdsManager::report(AdStage stage) const {
    PLOMNetworking::getInstance()->sendUserRwIntAdStatus(stage, adSource);
}

void RWINTAdsManager::notifyClosed() {
    if (const auto receiver = std::exchange(delegate, nullptr).lock())
        receiver->provideContentForRWInt(RWIntAdsDelegate::rwIntTag);
    isRewarded = false;
}
