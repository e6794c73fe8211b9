// The developers' short way to the panel of any of the player's dragons. It writes nothing itself.
#pragma once

#include "game/battle/simulation/SimWindow.h"

class SimProductUpdate : public SimWindow {
public:
    static SimProductUpdate* create() { return make<SimProductUpdate>(); }
    bool init() override;
};
