// The slowly rotating light behind chests on maps and result screens.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Node.h"
#include "game/EngineNames.h"

inline void turnGlow(Node& glow) {
    constexpr float secondsOfATurn = 5;
    glow.run(forever(rotateBy(secondsOfATurn, 360)));
}
