#include "game/data/StartStamp.h"

#include "engine/files/Settings.h"

int startStamp(std::string_view settingsKey) {
    const int stored = engine::Settings::getInt(settingsKey), stamp = notAhead(stored);
    if (stamp != stored && isClockSet()) engine::Settings::setInt(settingsKey, stamp);
    return stamp;
}
