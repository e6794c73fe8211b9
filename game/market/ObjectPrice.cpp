#include "game/market/ObjectPrice.h"

#include "game/app/TagManager.h"
#include "game/data/DBDecorInfo.h"
#include "game/data/DBFarmInfo.h"
#include "game/data/DBProductsLandInfo.h"
#include "game/data/Resources.h"

ResourceList priceOf(const DBProductsLandInfo& habitat) {
    if (habitat.buy_bucks > 0) return {ResourceId::bucks, habitat.buy_bucks};
    const int divisor = TagManager::getBuyCostMultiplier();
    return {ResourceId::coins, divisor > 1 ? habitat.buy_coins / divisor : habitat.buy_coins};
}

ResourceList priceOf(const DBFarmInfo& farm) {
    return farm.price;
}

ResourceList priceOf(const DBDecorInfo& decoration) {
    return {{ResourceId::coins, decoration.buy_coins}, {ResourceId::bucks, decoration.buy_bucks}};
}
