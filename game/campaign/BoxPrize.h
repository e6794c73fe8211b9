// A prize of the result screen's chest game, and the draw of all three.
#pragma once

#include <array>

#include "game/data/ResourceList.h"

struct BoxPrize {
    using Three = std::array<BoxPrize, 3>;
    enum class State { closed, collected, missed };

    // A small, a middling and a large one, shuffled. Coins and food follow the food of the battle's reward, or the
    // player's level when it has none.
    static Three draw(const ResourceList& battleReward, int level);
    // The resource of the small (0), middling (1) or large (2) prize, by chance.
    static int getFirstRewardResourceType(int prize);

    int type = 0;  // a resource
    int amount = 0;
    State state = State::closed;
};
