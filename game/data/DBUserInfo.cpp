#include "game/data/DBUserInfo.h"

#include "engine/files/Settings.h"
#include "game/data/Announcements.h"
#include "game/data/DBLevelInfo.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlayerState.h"
#include "game/data/Resources.h"
#include "game/data/Trade.h"

namespace {

const int levelWithFood = 3;
const int foodOfThatLevel = 110;

// The highest level that passes the test; null when there is none.
template <class Test>
const DBLevelInfo* lastLevel(Test test) {
    const DBLevelInfo* last = nullptr;
    for (const DBLevelInfo& row : DBLevelInfo::all())
        if (test(row)) last = &row;
    return last;
}

}  // namespace

void DBUserInfo::setDefaultValue() {
    *this = {};
    UDID = "NoDeviceId";
}

void DBUserInfo::setExpCurrentAndRemain() {
    const DBLevelInfo* current = DBLevelInfo::find(level);
    const int base = current ? current->experience : 1;
    levelExperience = level <= 1 ? experience : experience - base;
    if (const DBLevelInfo* next = DBLevelInfo::find(level + 1)) levelExperienceSpan = next->experience - base;
    // At the last level, use the length of the level before.
    else if (const DBLevelInfo* previous = DBLevelInfo::find(level - 1))
        levelExperienceSpan = base - previous->experience;
}

bool DBUserInfo::updateDatabase(bool notify) {
    if (this == PlayerState::currentUser.get())
        database().onRollback([user = PlayerState::currentUser] { *user = create(user->uid); });
    const bool saved = SaveRow::updateDatabase();
    if (!PlayerState::levelsFollowCampaign) updateLevelFromExperience(notify);
    setExpCurrentAndRemain();
    if (notify) database().afterCommit(showResources);
    return saved;
}

void DBUserInfo::updateLevelFromExperience(bool notify) {
    const DBLevelInfo* reached = lastLevel([this](const auto& row) { return row.experience <= experience; });
    const int newLevel = reached ? reached->levelid : 0;
    database().run("UPDATE users SET level=? WHERE uid=?", newLevel, uid);
    if (level < newLevel) updateLevel(newLevel, notify);
}

void DBUserInfo::updateLevel(int newLevel, bool notify) {
    // If saving fails, the player keeps the old level and nothing is announced.
    (void)Trade::write([&] {
        if (newLevel == levelWithFood)
            Resources::sharedManager()->addResource(ResourceId::foods, foodOfThatLevel, notify);
        level = newLevel;
        if (const DBLevelInfo* reward = lastLevel([=](const auto& row) { return row.levelid <= newLevel; })) {
            coins += reward->coins;
            bucks += reward->bucks;
        }
        updateDatabase(notify);
        addPiggyBankGemForLevel();
        if (IslandRecords::islandSceneReady) {
            engine::Settings::setInt("kUserLevelKey", newLevel);
            database().afterCommit([newLevel] { announceLevel(newLevel); });
        }
    });
}

int DBUserInfo::experienceNeededForNextLevel(int fromLevel) {
    const DBLevelInfo *from = DBLevelInfo::find(fromLevel), *next = DBLevelInfo::find(fromLevel + 1);
    return from && next ? next->experience - from->experience : 0;
}
