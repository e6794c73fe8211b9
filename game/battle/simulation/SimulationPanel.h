// The developers' menu: buttons to the simulations and to panels of the game that are tested with them.
#pragma once

#include "game/battle/simulation/SimWindow.h"

class SimulationPanel : public SimWindow {
public:
    static SimulationPanel* create() { return make<SimulationPanel>(); }
    bool init() override;
};
