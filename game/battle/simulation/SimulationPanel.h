// The developers' menu: a button for each panel that has to do with battles.
#pragma once

#include "game/battle/simulation/SimWindow.h"

class SimulationPanel : public SimWindow {
public:
    static SimulationPanel* create() { return make<SimulationPanel>(); }
    bool init() override;
};
