// The endless movements by which the battle screens ask for a tap.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Node.h"

// Never so dark that a button would look disabled.
inline void pulseTint(engine::Node& picture) {
    using namespace engine;
    picture.run(forever(sequence(delay(0.25f), tintTo(0.5f, {180, 180, 180}), tintTo(0.5f, white))));
}

inline void pulseSize(engine::Node& node, float restingScale) {
    using namespace engine;
    node.run(forever(sequence(delay(0.2f), scaleTo(0.4f, 1.2f * restingScale), scaleTo(0.4f, restingScale))));
}
