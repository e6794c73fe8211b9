// The wall clock: seconds since 1970 and the local calendar, usable from any thread. Tests and scripts can
// take control of it: set the hour, jump a day ahead, advance it with the frames. Game code therefore reads
// the time only here.
#pragma once

#include <cstdint>
#include <ctime>

namespace engine {

namespace WallClock {

std::int64_t now();
double preciseNow();

// Calendar records have the C library's form: months 0 to 11, years since 1900.
std::tm localDate(std::int64_t seconds);
std::tm localDate();  // the current date
std::int64_t secondsOf(std::tm localDate);

// Takes control: the clock shows this time and changes only by moveBy and advanceFrame.
void takeControl(double seconds);
void release();  // returns to the real clock

// Jumps forwards or backwards. Also works on the real clock, which keeps the offset until release.
void moveBy(double seconds);

// Called by the frame loop with each frame's length; has no effect on the real clock.
void advanceFrame(double seconds);

}  // namespace WallClock

}  // namespace engine
