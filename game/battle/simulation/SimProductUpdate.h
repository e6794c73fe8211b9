// Opens the panel of any of the player's dragons, for developers. Changes nothing itself.
#pragma once

#include "game/battle/simulation/SimWindow.h"

class SimProductUpdate : public SimWindow {
public:
    static SimProductUpdate* create() { return make<SimProductUpdate>(); }
    bool init() override;
};
