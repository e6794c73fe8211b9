// What the player's team finds while he is away: coins, food and experience for each second since the last claim, at the
// rates of the battle that he won last, for three hours at most. It knows no screen; SimAutoReward shows it.
#pragma once

#include <optional>

#include "game/data/RewardData.h"

struct IdleReward {
    static constexpr int longestAbsence = 3 * 60 * 60;

    static RewardData caluculateRewardData();
    static int secondsLeft();  // until it grows no more
    // Pays what is due at this moment and starts the clock anew. None when that could not be saved.
    static std::optional<RewardData> claim();
    // Notes in the running battle's row since when it earns, if that is still open.
    static void startRunningBattle();
};
