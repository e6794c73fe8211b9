// The list of all panels, joined in game/PanelList.cpp. Each subsystem lists its own in its folder, for example in
// MarketPanels.cpp.
//
// Panels created by their callers are listed too, without a number and with example arguments, so that
// scripts and tests can open them by name.
#pragma once

#include <functional>
#include <string_view>
#include <vector>

#include "game/Panels.h"

struct PanelEntry {
    int number;                             // a Panel::Number
    std::string_view name;                  // the name of its class
    int z;                                  // a PanelZ::Z
    std::function<engine::Node*()> create;  // returns null when the panel refuses to open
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

// The panels of all lists above.
const PanelList& allPanels();
// Null when there is no panel with this number or name.
const PanelEntry* findPanel(int number);
const PanelEntry* findPanel(std::string_view name);
void openPanel(const PanelEntry& entry);
