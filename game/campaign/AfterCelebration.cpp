#include "game/campaign/AfterCelebration.h"

#include "game/Panels.h"
#include "game/activities/PGBoard.h"
#include "game/campaign/FightWinLoose.h"
#include "game/campaign/JumpChestPopUp.h"
#include "game/park/LevelUpShow.h"

namespace {

constexpr const char* timerName = "celebration";
constexpr float checkInterval = 0.1f;

bool isResultOrLevelUpShown() {
    return FightWinLoose::sharedManager() || LevelUpShow::sharedManager();
}

bool areChestsPending() {
    return hudNode()->childByName(comingChestsName) || StorePanel::findOpen<JumpChestPopUp>() ||
           StorePanel::findOpen<PGBoard>();
}

}  // namespace

void afterCelebration(Node& node, std::function<void()> then) {
    // The first check is delayed, because a victory is reported while the result screen is still being
    // created.
    const auto continueIfOver = [&node, then = std::move(then)](float) {
        if (isResultOrLevelUpShown() || (node.name() != comingChestsName && areChestsPending())) return;
        node.unschedule(timerName);
        then();
    };
    node.schedule(timerName, continueIfOver, checkInterval);
}
