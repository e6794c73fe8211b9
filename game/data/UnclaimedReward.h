// The reward of the last victory, in a battle or a minigame, from the moment it is won until it is paid. It stands in the
// save meanwhile, so it is paid exactly once: by the result screen, or at the next start when the game ended before that.
#pragma once

#include "game/data/ResourceList.h"

struct UnclaimedReward {
    // Among the writes that store the victory.
    static void owe(const ResourceList& reward);
    // Pays it so many times over; nothing when none is owed. False when it could not be saved: it is still owed then.
    static bool claim(int factor = 1);
    // Among the writes of a prize that is paid in its place.
    static void waive();
};
