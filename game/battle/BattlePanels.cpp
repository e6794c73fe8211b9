#include "game/PanelList.h"

PanelList battlePanels() {
    return {
        {Panel::idleReward, "SimAutoReward", PanelZ::hub, {}},
        {Panel::battleHub, "VRNMap", PanelZ::overHub, {}},
        {Panel::simulation, "SimulationPanel", PanelZ::hub, {}},
        {Panel::fightSimulation, "SimFight", PanelZ::hub, {}},
        {Panel::levelSimulation, "SimProductUpdate", PanelZ::hub, {}},
    };
}
