#include "game/data/FarmData.h"

#include <cmath>
#include <typeinfo>

#include "engine/core/Numbers.h"
#include "game/Panels.h"
#include "game/app/Texts.h"
#include "game/data/Duration.h"
#include "game/data/PlayerState.h"
#include "game/data/ResourceList.h"

namespace {

// The amount in a resource list with one entry; 0 for all other lists.
int singleAmount(const std::string& list) {
    const auto pairs = ResourceList(list);
    return pairs.size() == 1 ? pairs[0].second : 0;
}

int rounded(float number) {
    return static_cast<int>(std::floor(number + 0.5));
}

}  // namespace

FoodDataFactor FoodDataFactor::create(std::string_view text) {
    updateUserInfo(typeid(FoodDataFactor*).name());
    const auto percent = componentsSeparatedByString(text, "_");
    if (percent.size() != 4) return {};
    const auto factorAt = [&percent](int index) { return engine::toFloat(percent[index]) / 100; };
    return {factorAt(0), factorAt(1), factorAt(2), factorAt(3)};
}

FarmData::FarmData(DBMyFarm row)
    : myFarm(std::move(row)),
      farmInfo(DBFarmInfo::create(myFarm.farm_id)),
      factor(FoodDataFactor::create(farmInfo.factors)) {}

int FarmData::drawOrder() const {
    return drawOrderOnGrid(myFarm.tilex, myFarm.tiley, farmInfo.width, farmInfo.height);
}

void FarmData::reloadFarmData() {
    records().clear();
    for (auto& row : DBMyFarm::select("WHERE screenid=?", PlayerState::currentScreenId()))
        append(std::make_shared<FarmData>(std::move(row)));
}

void FarmData::createFarmInDatabase(int kind, engine::Vec2 cell) {
    auto row = DBMyFarm::create();
    row.farm_id = DBFarmInfo::create(kind).farm_id;
    row.screenid = PlayerState::currentScreenId();
    row.my_level = 1;
    row.tilex = static_cast<int>(cell.x);
    row.tiley = static_cast<int>(cell.y);
    if (row.insertIntoDatabase()) append(std::make_shared<FarmData>(std::move(row)));
}

int FarmData::buyTimeForFoodInfo(const DBFarmInfo& crop) const {
    return rounded(factor.time * static_cast<float>(durationSeconds(crop.grow_time)));
}

int FarmData::foodValueForFoodInfo(const DBFarmInfo& crop) const {
    return rounded(factor.value * static_cast<float>(singleAmount(crop.yield)));
}

int FarmData::buyPriceForFoodInfo(const DBFarmInfo& crop) const {
    return rounded(factor.price * static_cast<float>(singleAmount(crop.price)));
}

int FarmData::experienceForFoodInfo(const DBFarmInfo& crop) const {
    const auto amount = static_cast<float>(singleAmount(crop.price));
    return static_cast<int>(
        std::floor(amount * factor.experience * static_cast<float>(crop.experience) / 100));
}
