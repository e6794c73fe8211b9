// Animations that draw attention to a node.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Node.h"
#include "game/EngineNames.h"

// For the button that the player should press: darkens and brightens for ever.
inline void pulse(Node& button) {
    constexpr float restSeconds = 0.2f, fadeSeconds = 0.4f;
    constexpr Color3B dimmed{222, 222, 222};
    button.setTintsChildren(true);
    button.run(
        forever(sequence(delay(restSeconds), tintTo(fadeSeconds, dimmed), tintTo(fadeSeconds, white))));
}

// For a value that has changed: grows and shrinks once. Only for nodes at scale 1.
inline void swell(Node& value) {
    constexpr float largest = 1.3f, growSeconds = 0.1f, shrinkSeconds = 0.2f;
    value.stopAllActions();
    value.run(sequence(scaleTo(growSeconds, largest), scaleTo(shrinkSeconds, 1)));
}

// For chests at scale 1.
inline void rattle(Node& chest, float swollenScale) {
    chest.run(forever(sequence(delay(1), scaleTo(0.1f, swollenScale), rotateTo(0.25f, 15), rotateTo(0.25f, 0),
                               rotateTo(0.25f, -15), rotateTo(0.25f, 0), scaleTo(0.1f, 1))));
}

// For the mark of something new on a button.
inline void beckon(Node& mark) {
    mark.run(forever(sequence(scaleTo(0.3f, 1.2f), scaleTo(0.3f, 1), delay(0.5f), rotateTo(0.3f, -20),
                              rotateTo(0.3f, 20), rotateTo(0.3f, 0))));
}
