#include "game/data/StartStamp.h"

#include "engine/files/Settings.h"

int startStamp(std::string_view settingsKey, int keptAhead) {
    const int stored = engine::Settings::getInt(settingsKey);
    const int stamp = secondsUntil(stored) > keptAhead ? notAhead(stored) : stored;
    if (stamp != stored && isClockSet()) engine::Settings::setInt(settingsKey, stamp);
    return stamp;
}

int startStampOrNow(std::string_view settingsKey, int keptAhead) {
    const int stored = engine::Settings::getInt(settingsKey), unset = -1;
    if (stored != 0 && stored != unset) return startStamp(settingsKey, keptAhead);
    if (isClockSet()) engine::Settings::setInt(settingsKey, getTime());
    return getTime();
}
