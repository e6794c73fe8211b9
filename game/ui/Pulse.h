// The ways in which a node calls for attention.
#pragma once

#include "engine/action/Action.h"
#include "engine/scene/Node.h"
#include "game/EngineNames.h"

// The button that the player is expected to press dims and brightens for ever.
inline void pulse(Node& button) {
    constexpr float restSeconds = 0.2f, fadeSeconds = 0.4f;
    constexpr Color3B dimmed{222, 222, 222};
    button.setPassesLooks(true);
    button.run(
        forever(sequence(delay(restSeconds), tintTo(fadeSeconds, dimmed), tintTo(fadeSeconds, white))));
}

// A value that has changed swells once. For nodes of scale 1.
inline void swell(Node& value) {
    constexpr float largest = 1.3f, growSeconds = 0.1f, shrinkSeconds = 0.2f;
    value.stopAllActions();
    value.run(sequence(scaleTo(growSeconds, largest), scaleTo(shrinkSeconds, 1)));
}

// Of a chest at scale 1.
inline void rattle(Node& chest, float swollenScale) {
    chest.run(forever(sequence(delay(1), scaleTo(0.1f, swollenScale), rotateTo(0.25f, 15), rotateTo(0.25f, 0),
                               rotateTo(0.25f, -15), rotateTo(0.25f, 0), scaleTo(0.1f, 1))));
}

// The mark of news on a button.
inline void beckon(Node& mark) {
    mark.run(forever(sequence(scaleTo(0.3f, 1.2f), scaleTo(0.3f, 1), delay(0.5f), rotateTo(0.3f, -20),
                              rotateTo(0.3f, 20), rotateTo(0.3f, 0))));
}
