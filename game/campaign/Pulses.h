// The endless movements by which the battle screens ask for a tap.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Node.h"

inline void pulseDark(engine::Node& picture) {
    using namespace engine;
    picture.run(forever(sequence(delay(0.2f), tintTo(0.4f, {100, 100, 100}), tintTo(0.4f, white))));
}

inline void pulseGently(engine::Node& picture) {
    using namespace engine;
    picture.run(forever(sequence(delay(0.25f), tintTo(0.5f, {150, 150, 150}), tintTo(0.5f, white))));
}

inline void pulseSize(engine::Node& node, float restingScale) {
    using namespace engine;
    node.run(forever(sequence(delay(0.2f), scaleTo(0.4f, 1.2f * restingScale), scaleTo(0.4f, restingScale))));
}
