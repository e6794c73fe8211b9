// Every panel there is. Each subsystem lists its own in its folder, in MarketPanels.cpp and the like.
//
// Panels that their callers make are listed too, unnumbered and with example arguments, so that scripts and the test of
// all panels can open them by name.
#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "game/Panels.h"

struct PanelEntry {
    int number;
    std::string_view name;  // of its class
    int z;
    std::function<engine::Node*()> create;  // gives null when the panel refuses to open
};
using PanelList = std::vector<PanelEntry>;

PanelList uiPanels();
PanelList parkPanels();
PanelList marketPanels();
PanelList battlePanels();
PanelList campaignPanels();
PanelList goalsPanels();
PanelList challengesPanels();
PanelList minigamesPanels();
PanelList activitiesPanels();
PanelList arcadePanels();
PanelList storePanels();
PanelList battlePassPanels();
PanelList adsPanels();
PanelList reportingPanels();

// Joined and walked in game/PanelList.cpp.
const PanelList& allPanels();
// Null when there is none.
const PanelEntry* findPanel(int number);
const PanelEntry* findPanel(std::string_view name);
void openPanel(const PanelEntry& entry);
