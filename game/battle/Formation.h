// Positions of two teams in turn-based fights: each in its half of the ring, with a front and a back row.
// Relative to the lower left corner of the safe area.
#pragma once

#include "game/battle/FighterObjects.h"

struct Formation {
    static Vec2 getOwnedDragonPositionForIndex(int index, int teamSize);
    static Vec2 getOpponentDragonPositionForIndex(int index, int teamSize);
    // The factor by which distances may grow in a window that is taller than `plannedHeight`.
    static float spread(float plannedHeight);
    // The scale of the dragons. Large teams are smaller, so that no dragon hides the one behind it; in large
    // windows all are larger.
    static float sizeFor(size_t teamSize);
    // Adds the fighters to the stage at their home positions; lower ones are drawn in front.
    static void lineUp(Node& stage, const FighterObjects::List& team);
    // Moves a large dragon's home forward so that wings and tail need at most `room` behind it.
    static void stepForward(FighterObjects& fighter, float room);
};
