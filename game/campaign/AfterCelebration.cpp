#include "game/campaign/AfterCelebration.h"

#include "game/Panels.h"
#include "game/activities/PGBoard.h"
#include "game/campaign/FightWinLoose.h"
#include "game/campaign/JumpChestPopUp.h"
#include "game/park/LevelUpShow.h"

namespace {

constexpr const char* timerName = "celebration";
constexpr float glanceSeconds = 0.1f;

bool isResultShown() {
    return FightWinLoose::sharedManager() || LevelUpShow::sharedManager();
}

bool hasChests() {
    return hudNode()->childByName(comingChestsName) || StorePanel::findOpen<JumpChestPopUp>() ||
           StorePanel::findOpen<PGBoard>();
}

}  // namespace

void afterCelebration(Node& node, std::function<void()> enter) {
    // Not at once: a victory is reported while its screen is still being built.
    const auto look = [&node, enter = std::move(enter)](float) {
        if (isResultShown() || (node.name() != comingChestsName && hasChests())) return;
        node.unschedule(timerName);
        enter();
    };
    node.schedule(timerName, look, glanceSeconds);
}
