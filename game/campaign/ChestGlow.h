// The light behind the chests of the maps and of the result screens turns slowly.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Node.h"
#include "game/EngineNames.h"

inline void turnGlow(Node& glow) {
    constexpr float secondsOfATurn = 5;
    glow.run(forever(rotateBy(secondsOfATurn, 360)));
}
