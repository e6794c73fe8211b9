// The wall clock: seconds since 1970 and the local calendar, usable from any thread.
// A test or script can own it: set the hour, jump a day ahead, let it run with the frames. All game code that
// asks for the time asks here, so that this works.
#pragma once

#include <cstdint>
#include <ctime>

namespace engine {

namespace WallClock {

std::int64_t now();
double preciseNow();

// Calendar records have the C library's form: months 0 to 11, years since 1900.
std::tm localDate(std::int64_t seconds);
std::tm localDate();  // of now
std::int64_t secondsOf(std::tm localDate);

// From here on the clock shows this time and only moves by moveBy and advanceFrame.
void own(double seconds);
void release();

// Jumps ahead or back; also the real clock, which then goes on from there until release.
void moveBy(double seconds);

// The frame loop reports each frame's length; it counts only while the clock is owned.
void advanceFrame(double seconds);

}  // namespace WallClock

}  // namespace engine
