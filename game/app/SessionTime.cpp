#include "game/app/SessionTime.h"

#include <algorithm>
#include <cstdint>

#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/SettingKeys.h"
#include "game/app/Times.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"

namespace Settings = engine::Settings;

namespace {

constexpr const char* hasStartedKey = "isFirstTimePlay";
constexpr const char* sessionsKey = "numberOfSessionPlayed";
constexpr const char* startKey = "sessionStartTimeStamp";
constexpr const char* returnKey = "sessionPauseStartTimeStamp";
constexpr const char* firstPlayTimeKey = "firstTimePlayTimeStamp";
constexpr const char* hasPlayedKey = "isUserComesForFirnstTime";
constexpr const char* durationKey = "sessionDuration";
constexpr const char* wasAwayKey = "sessionIsSame";
constexpr int beyondTutorial = 100;

// Clamped, because a damaged save may contain any number.
int clampedSum(int stored, int more) {
    return static_cast<int>(std::min<std::int64_t>(std::int64_t(std::max(stored, 0)) + more, INT32_MAX));
}

// Seconds since the last return or, without one, since the start; 0 in the background. A whole day or more
// means that the date was corrected, and counts as 0.
int unsavedSeconds() {
    const int began = Settings::getInt(Settings::getInt(wasAwayKey) != 0 ? returnKey : startKey);
    const int seconds = began != 0 ? secondsSince(began) : 0;
    return seconds < daySeconds ? seconds : 0;
}

// Writes everything in one transaction, so that an interrupted first start is repeated.
void saveUserDataVariablesForTheFirstTime() {
    (void)Trade::write([] {
        Settings::setBool(hasStartedKey, true);
        Settings::setInt(sessionsKey, 1);
        Settings::setInt(firstPlayTimeKey, isClockSet() ? getTime() : 0);
        Settings::setInt(idleRewardStampKey, getTime());
        Settings::setInt(tutorialStepKey, beyondTutorial);
        for (const std::string_view key : {collectionStepKey, dragonStepKey, calendarStepKey, guidedBattleKey,
                                           summonStepKey, ConstantText("claimKey")})
            Settings::setInt(key, 1);
    });
}

}  // namespace

void startSession() {
    if (Settings::getBool(hasStartedKey)) {
        Settings::setInt(sessionsKey, clampedSum(Settings::getInt(sessionsKey), 1));
        Settings::setBool(hasPlayedKey, true);
    } else {
        saveUserDataVariablesForTheFirstTime();
    }
    Settings::setInt(startKey, isClockSet() ? getTime() : 0);
    Settings::setInt(wasAwayKey, 0);
    Settings::setInt(returnKey, 0);
    Settings::setInt(durationKey, std::max(Settings::getInt(durationKey), 0));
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

int sessionNumber() {
    return Settings::getInt(sessionsKey);
}

int sessionStartStamp() {
    const int start = Settings::getInt(startKey);
    return start != 0 ? start : getTime();  // `start` is 0 if the phone had lost its date
}

int firstPlayStamp() {
    return startStampOrNow(firstPlayTimeKey, monthAhead);
}

bool beginFirstPlay() {
    if (Settings::getBool(hasPlayedKey)) return false;
    return Trade::write([] {
        Settings::setInt(firstPlayTimeKey, isClockSet() ? getTime() : 0);
        Settings::setBool(hasPlayedKey, true);
    });
}

int getTotalSessionTime() {
    return clampedSum(Settings::getInt(durationKey), unsavedSeconds());
}

int lastSavedSessionTime() {
    return Settings::getInt(durationKey);
}

void saveTotalSessionTime() {
    Settings::setInt(totalSessionTimeKey, getTotalSessionTime());
}
