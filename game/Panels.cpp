#include "game/Panels.h"

#include "game/app/GameApplication.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/SessionTime.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"

void updateUserInfo(const std::string& className) {
    GameApplication* application = GameApplication::sharedApplication();
    if (!application) return;
    application->lastClassName = className;
    // The level is 0 until the island exists, because the start-up worker may still be loading the player.
    const int level = application->gameNode ? PlayerState::currentUser->level : 0;
    const int session = std::min(secondsSince(sessionStartStamp()), INT32_MAX - 1) + 1;
    for (const auto& [key, value] : {std::pair<const char*, std::string>{"LastClass", className},
                                     {"SessionDuration", std::to_string(session)},
                                     {"SelectedTool", std::to_string(application->gameState)},
                                     {"SelectedBattle", std::to_string(application->battleId)},
                                     {"UserLevel", std::to_string(level)}})
        PLOMApplicationWrapper::setString(key, value);
}
