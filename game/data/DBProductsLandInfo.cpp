#include "game/data/DBProductsLandInfo.h"

#include "game/data/PlayerState.h"

void DBProductsLandInfo::afterReading() {
    if (!PlayerState::bucksOnlyPrices) return;
    if (buy_coins >= 1) {
        buy_coins = 0;
        buy_bucks = 10;
    }
    if (spare7 >= 1) {
        spare7 = 0;
        spare8 = 1;
    }
}

std::vector<DBProductsLandInfo> DBProductsLandInfo::allProductsLandWithElement(int element) {
    return allWhere([element](const auto& kind) { return kind.element == element; });
}
