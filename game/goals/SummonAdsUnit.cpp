#include "game/goals/SummonAdsUnit.h"

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "game/app/Texts.h"

using namespace engine;

namespace {

constexpr const char* keyPrefix = "SummonAdsUnit_";  // the setting contains "watched;required;claimed"

}  // namespace

SummonAdsUnit SummonAdsUnit::create(const std::string& name) {
    const auto parts = componentsSeparatedByString(Settings::getText(keyPrefix + name), ";");
    if (parts.size() != 3) return {name};
    return {name, toInt(parts[0]), toInt(parts[2]) != 0};
}

void SummonAdsUnit::updateAndSetData() {
    Settings::setText(
        keyPrefix + unitName,
        claimFlag ? "0;0;0" : std::to_string(watchedCount) + ";" + std::to_string(requiredCount) + ";0");
    if (claimFlag) *this = {unitName};
}
