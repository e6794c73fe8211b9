#include "game/data/StoredTimer.h"

#include "engine/core/Clock.h"
#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/data/StartStamp.h"

using namespace engine;

int StoredTimer::startTime() const {
    return startStamp(key);
}

int StoredTimer::secondsLeft() const {
    const int stamp = startTime();
    return stamp == 0 ? 0 : secondsLeftOf(seconds, stamp);
}

std::int64_t StoredTimer::endTime() const {
    const int left = secondsLeft();
    return WallClock::now() + left;
}

void StoredTimer::start() const {
    Settings::setInt(key, getTime());
}

void StoredTimer::clear() const {
    Settings::setInt(key, 0);
}
