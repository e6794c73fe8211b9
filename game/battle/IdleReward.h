// The reward earned while the player is away: coins, food and experience for each second since the last
// claim, at the rates of the last battle won, for at most three hours. Independent of the display;
// SimAutoReward shows it.
#pragma once

#include <optional>

#include "game/data/RewardData.h"

struct IdleReward {
    static constexpr int longestAbsence = 3 * 60 * 60;  // seconds

    static RewardData caluculateRewardData();  // before the first claim, the maximum
    static int secondsLeft();                  // until the maximum is reached
    // Pays the reward earned so far and restarts the time. Empty when the payment couldn't be saved.
    static std::optional<RewardData> claim();
    // Stores the start time in the current battle's row, unless it is set already.
    static void storeBattleStartTime();
};
