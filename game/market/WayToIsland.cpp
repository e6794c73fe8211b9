#include "game/market/WayToIsland.h"

#include <vector>

#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/goals/GoalCompleteNotification.h"
#include "game/goals/SpeakerPanel.h"
#include "game/ui/StorePanel.h"

void clearWayToIsland() {
    GameApplication::sharedApplication()->returnToBattleHub = false;
    const Node* hud = hudNode();
    if (!hud) return;
    std::vector<WeakPtr<StorePanel>> screens;
    for (Node* child : hud->children()) {
        auto* panel = dynamic_cast<StorePanel*>(child);
        // A goal's banner and the wizard wait until the island is visible, so they must not be closed.
        const bool waitsForIsland =
            dynamic_cast<GoalCompleteNotification*>(panel) || dynamic_cast<SpeakerPanel*>(panel);
        if (panel && panel->z() <= PanelZ::popUp && !waitsForIsland) screens.emplace_back(panel);
    }
    for (const auto& screen : screens)
        if (screen && !screen->isClosed()) screen->close();
}
