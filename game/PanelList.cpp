#include "game/PanelList.h"

#include <algorithm>

#include "engine/draw/Textures.h"
#include "game/Panels.h"
#include "game/park/GameHud.h"

const PanelList& allPanels() {
    static const PanelList all = [] {
        PanelList joined;
        for (const auto list : {uiPanels, parkPanels, marketPanels, battlePanels, campaignPanels, goalsPanels,
                                challengesPanels, minigamesPanels, activitiesPanels, arcadePanels,
                                storePanels, battlePassPanels, adsPanels, reportingPanels})
            for (PanelEntry& entry : list()) joined.push_back(std::move(entry));
        return joined;
    }();
    return all;
}

const PanelEntry* findPanel(int number) {
    const auto found = std::ranges::find(allPanels(), number, &PanelEntry::number);
    return number == Panel::unnumbered || found == allPanels().end() ? nullptr : &*found;
}

const PanelEntry* findPanel(std::string_view name) {
    const auto found = std::ranges::find(allPanels(), name, &PanelEntry::name);
    return found == allPanels().end() ? nullptr : &*found;
}

void openPanel(const PanelEntry& entry) {
    if (hudNode()) showOnHud(entry.create(), entry.z);
}

void loadStorePanel(int number) {
    if (const PanelEntry* entry = findPanel(number)) openPanel(*entry);
}

void showOnHud(Node* panel, int z) {
    Node* hud = hudNode();
    if (!hud || !panel || panel->isClosed()) return;
    GameHud::showGameHud();
    if (!panel->parent()) hud->addChild(panel, z);
}

void dropPicturesSoon() {
    constexpr float seconds = 15;  // a player who compares dragons soon opens the panel again
    if (Node* hud = hudNode()) hud->scheduleOnce("pictures", [](float) { Textures::dropUnused(); }, seconds);
}

Node* hudNode() {
    return GameHud::current();
}
