#include "game/app/SessionTime.h"

#include <algorithm>
#include <cstdint>

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/Times.h"
#include "game/data/Trade.h"

namespace Settings = engine::Settings;

namespace {

constexpr const char* firstPlayKey = "isFirstTimePlay";
constexpr const char* sessionsKey = "numberOfSessionPlayed";
constexpr const char* startKey = "sessionStartTimeStamp";
constexpr const char* returnKey = "sessionPauseStartTimeStamp";
constexpr const char* durationKey = "sessionDuration";
constexpr const char* wasAwayKey = "sessionIsSame";

// A stored count may be any number, so the sum has limits.
int sum(int stored, int more) {
    return static_cast<int>(std::min<std::int64_t>(std::int64_t(std::max(stored, 0)) + more, INT32_MAX));
}

// Seconds since the last return, or since the start when there was none; 0 in the background.
int runningStretch() {
    const int began = Settings::getInt(Settings::getInt(wasAwayKey) != 0 ? returnKey : startKey);
    return began != 0 ? secondsSince(began) : 0;
}

// All or nothing: after a start that was cut short the next one is the first again.
void saveUserDataVariablesForTheFirstTime() {
    (void)Trade::write([] {
        Settings::setBool(firstPlayKey, true);
        Settings::setInt(sessionsKey, 1);
        Settings::setInt("firstTimePlayTimeStamp", getTime());
        Settings::setInt("battleClaimTimeStamp", getTime());
        Settings::setInt("goalNo", 100);
        for (const char* key : {"myCollectionGoalKey", "productUpdateGoalKey", "dailyBonusGoalKey",
                                "mapDesignGoalKey", "claimKey", "summonGoalKey"}) {
            Settings::setInt(key, 1);
        }
    });
}

void startDailyBonus() {
    if (Settings::getBool("dailyBonus")) return;
    (void)Trade::write([] {
        Settings::setBool("dailyBonus", true);
        Settings::setInt("lastDailyBonusUpdateTime", getTime());
        Settings::setInt("currentDayOfDailyBonus", 1);
        Settings::setInt("collectedDailyBonusDay", 0);
        Settings::setInt("extraSecondsDailyBonus", daySeconds);
    });
}

}  // namespace

void startSession() {
    if (Settings::getBool(firstPlayKey)) {
        Settings::setInt(sessionsKey, sum(Settings::getInt(sessionsKey), 1));
        Settings::setBool("isUserComesForFirnstTime", true);
    } else {
        saveUserDataVariablesForTheFirstTime();
    }
    Settings::setInt(startKey, getTime());
    Settings::setInt(wasAwayKey, 0);
    Settings::setInt(returnKey, 0);
    Settings::setInt(durationKey, std::max(Settings::getInt(durationKey), 0));
    startDailyBonus();
}

void pauseSession() {
    Settings::setInt(durationKey, getTotalSessionTime());
    Settings::setInt(wasAwayKey, 1);
    Settings::setInt(returnKey, 0);
}

void resumeSession() {
    Settings::setInt(returnKey, getTime());
    Settings::setInt(wasAwayKey, 1);
}

int getTotalSessionTime() {
    return sum(Settings::getInt(durationKey), runningStretch());
}

void saveTotalSessionTime() {
    Settings::setInt(totalSessionTimeKey, getTotalSessionTime());
}
