// The reward of the last victory in a battle or minigame, stored in the save until it is paid. So it is paid
// exactly once: by the result screen, or at the next start if the game ended before.
#pragma once

#include "game/data/ResourceList.h"

struct UnclaimedReward {
    // Call it in the transaction that stores the victory. Pays an earlier unclaimed reward first.
    static void save(const ResourceList& reward);
    // Pays the reward `factor` times, if there is one. Keeps it and returns false if saving fails.
    static bool claim(int factor = 1);
    // Call it in the transaction of a prize that replaces the reward.
    static void discard();
};
