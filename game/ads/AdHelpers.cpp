#include "game/ads/AdHelpers.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/PLOMFirebaseManager.h"
#include "game/app/SessionTime.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/ui/StorePanel.h"

bool AdHelpers::adsHaveStarted() {
    const GameApplication* application = GameApplication::sharedApplication();
    return application && application->adsStarted;
}

void AdHelpers::sendSessionEvent(const std::string& name, int flag) {
    const int level = PlayerState::currentUser ? PlayerState::currentUser->level : 0;
    const std::int64_t seconds = secondsSince(sessionStartStamp());
    PLOMFirebaseManager::sendAnalyticsEvent(name, std::to_string(level), std::to_string(seconds), flag);
}

void AdHelpers::recordClass(const std::type_info& pointerType) {
    updateUserInfo(pointerType.name());
}

void AdHelpers::after(float seconds, std::function<void()> step) {
    if (Node* hud = hudNode()) hud->run(sequence(delay(seconds), call(std::move(step))));
}

void AdHelpers::incrementSetting(std::string_view settingsKey) {
    Settings::setInt(settingsKey, Settings::getInt(settingsKey) + 1);
}

void AdHelpers::showInFront(Node* panel, int z) {
    const Node* hud = hudNode();
    if (!hud) return;
    for (const Node* open : hud->children())
        if (open->z() < PanelZ::profile && dynamic_cast<const StorePanel*>(open)) z = std::max(z, open->z());
    showOnHud(panel, z);
}

void AdHelpers::clearReward() {
    Settings::setBool(isAdWatchCompletedKey, false);
    GameApplication::sharedApplication()->isOwnAdCompleted = false;
}

void AdHelpers::storeReward(int amount) {
    Settings::setBool(isAdWatchCompletedKey, true);
    Settings::setInt(watchAdRewardAmountKey, amount);
}

bool AdHelpers::hasReward() {
    return Settings::getBool(isAdWatchCompletedKey);
}
