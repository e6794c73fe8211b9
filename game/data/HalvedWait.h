// Halves a wait after a video: returns an earlier start, so that half of the time left remains, rounded up.
#pragma once

#include "game/app/Times.h"

inline int startOfHalvedWait(int duration, int start) {
    const int left = secondsLeftOf(duration, start);
    return nowMinus(duration - left + left / 2);
}
