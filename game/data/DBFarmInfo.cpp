#include "game/data/DBFarmInfo.h"

#include "game/app/GemPrice.h"
#include "game/data/PlayerState.h"

void DBFarmInfo::afterReading() {
    if (PlayerState::bucksOnlyPrices) price = farm_group == farm ? getBucksOnlyPrice(price, 5).text() : "1,0";
}

std::vector<DBFarmInfo> DBFarmInfo::getAllFarmInfo(int group) {
    return allWhere([group](const auto& row) { return row.farm_group == group; });
}
