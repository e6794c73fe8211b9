#include "game/data/StartStamp.h"

#include "engine/files/Settings.h"
#include "game/data/NumberRecord.h"

using namespace engine;

namespace {

// The settings key for a replaced start and the time of its replacement.
std::string replacedKeyOf(std::string_view settingsKey) {
    return std::string(settingsKey) + "_replaced";
}

void restoreStart(std::string_view settingsKey) {
    const std::string replacedKey = replacedKeyOf(settingsKey);
    const std::vector<int> replaced = NumberRecord::read(Settings::getText(replacedKey));
    if (replaced.size() != 2) return;
    const bool isPast = secondsUntil(replaced[0]) <= 0;
    if (!isPast && secondsSince(replaced[1]) < monthAhead) return;
    (void)Trade::write([&] {
        if (isPast) Settings::setInt(settingsKey, replaced[0]);
        Settings::remove(replacedKey);
    });
}

}  // namespace

int startStamp(std::string_view settingsKey, int maxAhead) {
    if (maxAhead > 0 && isClockSet()) restoreStart(settingsKey);
    const int stored = Settings::getInt(settingsKey);
    const int stamp = secondsUntil(stored) > maxAhead ? limitToNow(stored) : stored;
    if (stamp != stored && isClockSet())
        (void)Trade::write([&] {
            if (maxAhead > 0)
                Settings::setText(replacedKeyOf(settingsKey), NumberRecord::write({stored, stamp}));
            Settings::setInt(settingsKey, stamp);
        });
    return stamp;
}

int startStampOrNow(std::string_view settingsKey, int maxAhead) {
    const int stored = Settings::getInt(settingsKey), unset = -1;
    if (stored != 0 && stored != unset) return startStamp(settingsKey, maxAhead);
    if (isClockSet()) Settings::setInt(settingsKey, getTime());
    return getTime();
}
