#include "game/app/GameApplication.h"

#include "engine/files/Settings.h"
#include "game/app/Config.h"
#include "game/app/Constants.h"
#include "game/app/SettingKeys.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"

namespace Settings = engine::Settings;

namespace {

bool isPlayerNamed(const std::string& name) {
    return !name.empty() && toLowerString(Settings::getText(profileNameKey)) == name;
}

}  // namespace

GameApplication* GameApplication::sharedApplication() {
    return static_cast<GameApplication*>(engine::Application::instance());
}

std::string GameApplication::getBackSound() {
    return soundPath +
           (TagManager::getBackSoundType() == 0 ? "music-background.mp3" : "music-background2.mp3");
}

std::string GameApplication::getUserDomain() {
    const int domain = Settings::getInt(userDomainKey);
    return domain == 1 || domain == 3 ? "A" : "B";
}

bool GameApplication::isCheatProfile() {
    return isPlayerNamed(Config::sharedManager()->cheatProfile);
}

bool GameApplication::isAutoVictoryProfile() {
    return isPlayerNamed(Config::sharedManager()->autoVictoryProfile);
}

bool GameApplication::isTestMode() {
    return isPlayerNamed(Config::sharedManager()->testProfile);
}
