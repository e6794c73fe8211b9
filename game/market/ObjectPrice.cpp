#include "game/market/ObjectPrice.h"

#include "game/app/TagManager.h"
#include "game/data/DBDecorInfo.h"
#include "game/data/DBFarmInfo.h"
#include "game/data/DBProductsLandInfo.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"

std::string priceOf(const DBProductsLandInfo& habitat) {
    if (habitat.buy_bucks > 0) return RewardData::resourceList(ResourceId::bucks, habitat.buy_bucks);
    const int divisor = TagManager::getBuyCostMultiplier();
    return RewardData::resourceList(ResourceId::coins,
                                    divisor > 1 ? habitat.buy_coins / divisor : habitat.buy_coins);
}

std::string priceOf(const DBFarmInfo& farm) {
    return farm.price;
}

std::string priceOf(const DBDecorInfo& decoration) {
    return RewardData::resourceList(
        {{ResourceId::coins, decoration.buy_coins}, {ResourceId::bucks, decoration.buy_bucks}});
}
