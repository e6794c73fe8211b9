#include "game/battlepass/RoyalPassSeason.h"

#include <algorithm>
#include <cstdint>
#include <limits>

#include "engine/core/Log.h"

using engine::Value;

namespace {

constexpr int largestNumber = 10'000'000;  // larger numbers mean a damaged file

// A negative reward would take resources from the player.
bool isValidEntry(const Value& entry, const char* thresholdKey) {
    const auto isWithin = [&](const char* key, int least) {
        return entry[key].asInt() >= least && entry[key].asInt() <= largestNumber;
    };
    if (entry.isMap() && isWithin(thresholdKey, -largestNumber) && isWithin("reward_Value", 0) &&
        (entry["free_pass_reward_type"].asInt() == PassReward::none || isWithin("free_pass_reward_value", 0)))
        return true;
    engine::logLine("A level or goal of the battle pass is damaged and left out");
    return false;
}

std::vector<RoyalPassGoalData> readGoals(const Value& list, bool isDaily) {
    std::vector<RoyalPassGoalData> goals;
    for (const Value& goal : list.asVector())
        if (isValidEntry(goal, "goal_step"))
            goals.push_back({.goalId = goal["goalid"].asInt(),
                             .goalType = static_cast<PassGoalType>(goal["goal_type"].asInt()),
                             .goalTitle = goal["goal_title"].asText(),
                             .goalProduct = goal["goal_product"].asInt(),
                             .goalStep = goal["goal_step"].asInt(),
                             .rewardValue = goal["reward_Value"].asInt(),
                             .isDaily = isDaily});
    std::ranges::stable_sort(goals, {}, &RoyalPassGoalData::goalId);
    return goals;
}

}  // namespace

RoyalPassSeason RoyalPassSeason::read(const Value& file) {
    RoyalPassSeason season;
    season.rewardProductId = file["RewardProdutId"].asInt();
    for (const Value& level : file["RoyalPassData"].asVector())
        if (isValidEntry(level, "pass_value"))
            season.royalPassData.push_back(
                {.level = level["level"].asInt(),
                 .levelName = level["level_name"].asText(),
                 .passValue = level["pass_value"].asInt(),
                 .premiumReward = {level["reward_type"].asInt(), level["reward_Value"].asInt()},
                 .freeReward = {level["free_pass_reward_type"].asInt(),
                                level["free_pass_reward_value"].asInt()}});
    std::ranges::stable_sort(season.royalPassData, {}, &RoyalPassData::level);
    if (season.royalPassData.empty()) engine::logLine("The season of the battle pass has no levels");
    season.dailyGoalData = readGoals(file["RoyalPassGoalData"]["RoyalPassDailyGoal"], true);
    season.weeklyGoalData = readGoals(file["RoyalPassGoalData"]["RoyalPassWeeklyGoal"], false);
    return season;
}

int RoyalPassSeason::levelInProgress(int coins) const {
    const int count = static_cast<int>(royalPassData.size());
    for (int index = 0; index < count; ++index)
        if (royalPassData[index].passValue > coins) return index;
    return count - 1;
}

float RoyalPassSeason::percentTowards(int index, int coins) const {
    const auto from = static_cast<float>(index > 0 ? royalPassData[index - 1].passValue : 0);
    const auto to = static_cast<float>(royalPassData[index].passValue), held = static_cast<float>(coins);
    return held >= to ? 100 : held <= from ? 0 : 100 * (held - from) / (to - from);
}

int RoyalPassSeason::getTotalReward(int type) const {
    std::int64_t total = 0;
    for (const RoyalPassData& level : royalPassData)
        if (level.premiumReward.type == type) total += level.premiumReward.value;
    return static_cast<int>(std::min<std::int64_t>(total, std::numeric_limits<int>::max()));
}
