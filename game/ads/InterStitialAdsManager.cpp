#include "game/ads/InterStitialAdsManager.h"

#include <utility>

#include "game/app/AdBridges.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/Singleton.h"
#include "game/data/PlayerState.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

using Type = InterStitialAdsManager::InterstitialAdsType;

constexpr AdFormat formats[] = {
    {int(Type::FanInterstitial), 90301, 90400, FBIntMedAds::loadIntAds,
     withoutUnit<FBIntMedAds::isIntAdLoaded>, withoutUnit<FBIntMedAds::showIntAd>},
    {int(Type::AdmobInterstitial), 90401, 90500, AdmobIntMedAds::loadIntAds,
     withoutUnit<AdmobIntMedAds::isIntAdLoaded>, withoutUnit<AdmobIntMedAds::showIntAd>},
    {int(Type::IronSourceInterstitial), 90601, 90700,
     [](AdFormat::UnitId unit) {
         if (!IronSourceIntMedAds::isIntAdLoaded(unit)) IronSourceIntMedAds::loadIntAds(unit);
     },
     IronSourceIntMedAds::isIntAdLoaded, IronSourceIntMedAds::showIntAd},
    {int(Type::ApplovinMaxInterstitial), 90801, 90900, ApplovinIntMedAds::loadIntAds,
     withoutUnit<ApplovinIntMedAds::isIntAdLoaded>, withoutUnit<ApplovinIntMedAds::showIntAd>},
    {int(Type::UnityInterstitial), 91001, 91100, UnityIntMedAds::loadIntAds, UnityIntMedAds::isIntAdLoaded,
     UnityIntMedAds::showIntAd},
};

}  // namespace

InterStitialAdsManager* InterStitialAdsManager::sharedManager() {
    return singleton<InterStitialAdsManager>();
}

Type InterStitialAdsManager::getAdTypeFromSearchOrder(int code) {
    const AdFormat* format = AdFormat::find(formats, code);
    return format ? static_cast<Type>(format->type) : Type::none;
}

InterStitialAdsManager::InterStitialAdsManager()
    : InterstitialMediation({formats, intAdCounterKey, "gaeinterstial_load", "gaeinterstial_Show"}) {}

bool InterStitialAdsManager::showAds() {
    return !PlayerState::hasPurchased() && show();
}

bool InterStitialAdsManager::showAds(const std::string& source) {
    if (isAdsAvailable()) adSource = source;
    return showAds();
}

const std::vector<int>& InterStitialAdsManager::searchOrder() const {
    return PLOMFirebaseManager::sharedManager()->intAdSearchOrder;
}

void InterStitialAdsManager::report(AdStage stage) const {
    PLOMNetworking::getInstance()->sendUserIntAdStatus(stage, adSource);
}

void InterStitialAdsManager::initDependencyAds() {
    if (GameApplication::isTestMode()) FBAN::setTestSettings();
    const Config* config = Config::sharedManager();
    for (const Type type : intAdsTypes) {
        if (type == Type::UnityInterstitial) {
            if (!std::exchange(unityStarted, true)) UnityIntMedAds::initUnityAds(config->unityGameId);
        } else if (type == Type::ApplovinMaxInterstitial) {
            if (!std::exchange(applovinStarted, true)) ApplovinIntMedAds::initApplovinMax();
        } else if (type == Type::IronSourceInterstitial) {
            if (!std::exchange(ironSourceStarted, true))
                IronSourceIntMedAds::initIronSourceAds(config->ironSourceAppKey);
            IronSourceIntMedAds::setInstanceIds(getIronSourceAdsUnitIdsStr());
        }
    }
}

std::string InterStitialAdsManager::getIronSourceAdsUnitIdsStr() const {
    std::string units;
    for (const int code : searchOrder()) {
        if (getAdTypeFromSearchOrder(code) != Type::IronSourceInterstitial) continue;
        units += (units.empty() ? "" : ",") + Config::sharedManager()->adUnitId(code);
    }
    return units;
}
