#include "game/market/WayToIsland.h"

#include <vector>

#include "game/Panels.h"
#include "game/app/GameApplication.h"
#include "game/goals/GoalCompleteNotification.h"
#include "game/park/GameHud.h"
#include "game/ui/StorePanel.h"

void clearWayToIsland() {
    GameApplication::sharedApplication()->returnToBattleHub = false;
    const GameHud* hud = GameHud::current();
    if (!hud) return;
    std::vector<WeakPtr<StorePanel>> screens;
    for (Node* child : hud->children()) {
        auto* panel = dynamic_cast<StorePanel*>(child);
        // A goal's banner covers nothing, and leaves by itself.
        if (panel && panel->z() <= PanelZ::popUp && !dynamic_cast<GoalCompleteNotification*>(panel))
            screens.emplace_back(panel);
    }
    for (const auto& screen : screens)
        if (screen && !screen->isClosed()) screen->close();
}
