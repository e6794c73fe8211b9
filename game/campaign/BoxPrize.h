// A prize of the result screen's chest game, and the random choice of all three.
#pragma once

#include <array>

#include "game/data/ResourceList.h"

struct BoxPrize {
    using Three = std::array<BoxPrize, 3>;
    enum class State { closed, collected, missed };

    // Returns a small, a medium and a large prize in random order. Amounts of coins and food depend on the
    // food in the battle's reward or, without any, on the player's level.
    static Three randomPrizes(const ResourceList& battleReward, int level);
    // Returns a random resource for the small (0), medium (1) or large (2) prize.
    static int getFirstRewardResourceType(int prize);

    int type = 0;  // a resource
    int amount = 0;
    State state = State::closed;
};
