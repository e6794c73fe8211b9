#include "game/data/StartStamp.h"

#include "engine/files/Settings.h"

int startStamp(std::string_view settingsKey, int keptAhead) {
    const int stored = engine::Settings::getInt(settingsKey);
    const int stamp = secondsUntil(stored) > keptAhead ? notAhead(stored) : stored;
    if (stamp != stored && isClockSet()) engine::Settings::setInt(settingsKey, stamp);
    return stamp;
}
