#include "game/Panels.h"

#include "engine/draw/Textures.h"
#include "engine/files/Settings.h"
#include "game/PanelList.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMApplicationWrapper.h"
#include "game/app/SessionTime.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/park/GameHud.h"

void loadStorePanel(int index) {
    if (const PanelEntry* entry = findPanel(index)) openPanel(*entry);
}

void showOnHud(Node* panel, int z) {
    GameHud* hud = GameHud::current();
    if (!hud || !panel || panel->isClosed()) return;
    GameHud::showGameHud();
    if (!panel->parent()) hud->addChild(panel, z);
}

void dropPicturesSoon() {
    constexpr float seconds = 15;  // a player who compares dragons comes back at once
    if (GameHud* hud = GameHud::current())
        hud->scheduleOnce(
            "pictures", [](float) { Textures::dropUnused(); }, seconds);
}

void updateUserInfo(const std::string& className) {
    GameApplication* application = GameApplication::sharedApplication();
    if (!application) return;
    application->lastClassName = className;
    // While the start-up worker loads the player, his level counts as 0.
    const int level = application->gameNode ? PlayerState::currentUser->level : 0;
    const int session = std::min(secondsSince(sessionStartStamp()), INT32_MAX - 1) + 1;
    for (const auto& [key, value] : {std::pair<const char*, std::string>{"LastClass", className},
                                     {"SessionDuration", std::to_string(session)},
                                     {"SelectedTool", std::to_string(application->gameState)},
                                     {"SelectedBattle", std::to_string(application->battleId)},
                                     {"UserLevel", std::to_string(level)}})
        PLOMApplicationWrapper::setString(key, value);
}
