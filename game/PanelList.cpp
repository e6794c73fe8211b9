#include "game/PanelList.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "game/park/GameHud.h"
#include "game/ui/AlertView.h"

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
    if (!GameHud::current()) return;
    if (entry.create) return showOnHud(entry.create(), entry.z);
    logLine("Panel {}, {}, is not built yet", entry.number, entry.name);
    showAlert(entry.name, "This part of the island is not built yet.");
}
