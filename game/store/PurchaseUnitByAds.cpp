#include "game/store/PurchaseUnitByAds.h"

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/Texts.h"

using namespace engine;

namespace {

// The key of the stored text "watched;needed;claimed".
std::string keyOf(const std::string& unitId) {
    return "PurchaseUnitByAds_" + unitId;
}

}  // namespace

PurchaseUnitByAds PurchaseUnitByAds::create(const std::string& unitId) {
    const auto numbers = componentsSeparatedByString(Settings::getText(keyOf(unitId), "0"), ";");
    if (numbers.size() != 3) return {unitId};
    return {unitId, toInt(numbers[0]), toInt(numbers[2])};
}

void PurchaseUnitByAds::updateAndSetData() const {
    Settings::setText(keyOf(unitId), std::to_string(watchedCount) + ";" + std::to_string(neededCount) + ";" +
                                         std::to_string(claimedFlag));
}
