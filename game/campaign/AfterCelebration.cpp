#include "game/campaign/AfterCelebration.h"

#include "game/campaign/FightWinLoose.h"
#include "game/park/LevelUpShow.h"

namespace {

constexpr const char* timerName = "celebration";
constexpr float glanceSeconds = 0.1f;

bool isCelebrating() {
    return FightWinLoose::sharedManager() || LevelUpShow::sharedManager();
}

}  // namespace

void afterCelebration(Node& node, std::function<void()> enter) {
    // Not at once: a victory is reported while its screen is still being built.
    const auto look = [&node, enter = std::move(enter)](float) {
        if (isCelebrating()) return;
        node.unschedule(timerName);
        enter();
    };
    node.schedule(timerName, look, glanceSeconds);
}
