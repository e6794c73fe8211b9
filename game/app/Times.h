// The game's time and calendar. All of it follows the engine's wall clock, which tests and scripts can set.
//
// A time is whole seconds since 1970 in 64 bits. Settings and tables keep its lower 32 bits in an int, a stamp. Stamps
// turn negative in 2038: never compare or subtract them, and test for "none" with == 0.
#pragma once

#include <cstdint>
#include <ctime>
#include <string>

inline constexpr int daySeconds = 86400;

int getTime();                   // the stamp of now
std::int64_t timeOf(int stamp);  // the time nearest to now that has this stamp; 0 for none

// The time since a stamp, and what is left of a duration that began at it: never below 0, never more than the duration,
// also when the clock was set back.
int secondsSince(int stamp);
int secondsLeftOf(int duration, int stamp);
int stampBefore(int seconds);  // of so long ago
int notAhead(int stamp);       // now instead of a stamp that lies ahead, after the clock was set back
// False on a phone that has lost the date: it is before the game was made. What is stored by such a clock would be over
// once it is right again, a season for example.
bool isClockSet();
int stampAfter(int stamp, int seconds);
int secondsUntil(int stamp);  // negative once it has passed, which tells a clock that was set back

// The local calendar in the form that players read: months 1 to 12 and the full year.
std::tm getCurrentDate();
std::tm getTmFromTime(int stamp);
std::string getCurrentTimeStr();  // "Mon Dec 21 00:25:15 2026\n"

// Now, with another day. The values are taken as they are: for getTimeFromTm months count from 0 and years from
// 1900.
std::tm getCustomDate(int year, int month, int day);

// The seconds of a record whose months count from 0 and years from 1900, read as UTC. Fields beyond their range
// add up; -1 before 1970.
std::int64_t getTimeFromTm(const std::tm& date);

struct Date {
    int day = 0, month = 0, year = 0;  // months from 1, full years
};

// The leap days from the year 1 to that date; the 29th of February counts from March on.
int getCountLeapYears(Date date);
// Positive when the second is later.
int getNumberOfDaysDifference(Date first, Date second);
