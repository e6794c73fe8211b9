// Applies new remote values to the advertising networks and continues loads that waited for the first values.
#include <algorithm>

#include "game/ads/InterStitialAdsManager.h"
#include "game/ads/RWINTAdsManager.h"
#include "game/ads/VideoAdsManager.h"
#include "game/app/Config.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/PLOMTenjin.h"
#include "game/app/SessionTime.h"
#include "game/app/TagManager.h"
#include "game/reporting/PLOMNetworking.h"

namespace {

template <class Type, class TypeOf>
void addNetworks(const std::vector<int>& order, std::vector<Type>& types, TypeOf typeOf) {
    for (const int code : order) {
        const Type type = typeOf(code);
        if (std::find(types.begin(), types.end(), type) == types.end()) types.push_back(type);
    }
}

}  // namespace

void PLOMFirebaseManager::onRemoteFetchCompleted() {
    loadAdSearchOrder();
    addNetworks(adSearchOrder, VideoAdsManager::sharedManager()->adsTypes,
                VideoAdsManager::getAdTypeFromSearchOrder);
    loadIntAdSearchOrder();
    addNetworks(intAdSearchOrder, InterStitialAdsManager::sharedManager()->intAdsTypes,
                InterStitialAdsManager::getAdTypeFromSearchOrder);
    loadRwIntAdSearchOrder();
    addNetworks(rwIntAdSearchOrder, RWINTAdsManager::sharedManager()->rwIntAdsTypes,
                RWINTAdsManager::getAdTypeFromSearchOrder);
    VideoAdsManager::sharedManager()->searchOrderArrived();
    InterStitialAdsManager::sharedManager()->searchOrderArrived();
    RWINTAdsManager::sharedManager()->searchOrderArrived();
    if (TagManager::getIsTenjinEnabled() == 1) PLOMTenjin::initTenjin(Config::sharedManager()->tenjinKey);
    if (sessionNumber() == 1) {
        PLOMNetworking::getInstance()->sendCustomEvent("game_open");
    }
}
