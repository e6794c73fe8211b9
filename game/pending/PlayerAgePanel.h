// The question for the player's age, not built yet.
#pragma once

#include "engine/files/Settings.h"

class PlayerAgePanel {
public:
    static int getUDPlayerAge() { return engine::Settings::getInt("playerAgeKey", 3); }
};
