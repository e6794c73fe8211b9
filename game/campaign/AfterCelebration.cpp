#include "game/campaign/AfterCelebration.h"

#include "game/Panels.h"
#include "game/activities/PGBoard.h"
#include "game/campaign/FightWinLoose.h"
#include "game/campaign/JumpChestPopUp.h"
#include "game/park/LevelUpShow.h"

namespace {

constexpr const char* timerName = "celebration";
constexpr float checkInterval = 0.1f;

bool isResultShown() {
    return FightWinLoose::sharedManager() || LevelUpShow::sharedManager();
}

bool hasChests() {
    return hudNode()->childByName(comingChestsName) || StorePanel::findOpen<JumpChestPopUp>() ||
           StorePanel::findOpen<PGBoard>();
}

}  // namespace

void afterCelebration(Node& node, std::function<void()> enter) {
    // The first check is delayed, because a victory is reported while the result screen is still being
    // created.
    const auto enterIfOver = [&node, enter = std::move(enter)](float) {
        if (isResultShown() || (node.name() != comingChestsName && hasChests())) return;
        node.unschedule(timerName);
        enter();
    };
    node.schedule(timerName, enterIfOver, checkInterval);
}
