// Where the dragons of two teams stand when they face each other in turns: each team in its half of the ring, with a
// front and a back row. Places are points of the safe area.
#pragma once

#include "game/battle/FighterObjects.h"

struct Formation {
    static Vec2 getOwnedDragonPositionForIndex(int index, int teamSize);
    static Vec2 getOpponentDragonPositionForIndex(int index, int teamSize);
    // How much further apart than planned dragons can stand in a window that is taller than `plannedHeight`.
    static float spread(float plannedHeight);
    // Large teams are drawn smaller, so that no dragon hides the one behind it.
    static float sizeFor(size_t teamSize);
    // Adds the fighters to the stage at their homes; who stands lower is drawn in front.
    static void lineUp(Node& stage, const FighterObjects::List& team);
    // A large dragon moves its home forward until neither wings nor tail need more than `room` behind it.
    static void stepForward(FighterObjects& fighter, float room);
};
