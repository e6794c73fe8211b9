// The record of a farm.
#pragma once

#include <string_view>

#include "engine/core/Geometry.h"
#include "game/data/DBFarmInfo.h"
#include "game/data/DBMyFarm.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlacedRecord.h"

class Farm;

// A farm kind's factors for the growing time, yield (`value`), price and experience of its crops, from a text
// in percent: "150_100_100_50".
struct FoodDataFactor {
    static FoodDataFactor create(std::string_view text);

    float time = 1, value = 1, price = 1, experience = 1;
};

class FarmData : public PlacedRecord<FarmData, Farm> {
public:
    explicit FarmData(DBMyFarm row);

    static auto& records() { return IslandRecords::farms; }
    int drawOrder() const;

    static void reloadFarmData();
    static void restoreFarm() { makeMapObjects(); }
    static void createFarmInDatabase(int kind, engine::Vec2 cell);

    // A crop's values on this farm.
    int buyTimeForFoodInfo(const DBFarmInfo& crop) const;    // seconds
    int foodValueForFoodInfo(const DBFarmInfo& crop) const;  // food
    int buyPriceForFoodInfo(const DBFarmInfo& crop) const;   // coins
    int experienceForFoodInfo(const DBFarmInfo& crop) const;

    DBMyFarm myFarm;
    DBFarmInfo farmInfo;
    FoodDataFactor factor;
};
