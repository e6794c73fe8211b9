// The game's time and calendar, based on the engine's wall clock, which tests and scripts can set.
//
// A time is whole seconds since 1970 in 64 bits. Settings and tables store only its lower 32 bits as an int,
// called a stamp. Stamps turn negative in 2038: never compare or subtract them, and test for "none" only with
// `== 0`.
#pragma once

#include <cstdint>
#include <ctime>
#include <string>

inline constexpr int daySeconds = 86400;

int getTime();                   // the current time as a stamp
std::int64_t timeOf(int stamp);  // the time nearest to now with this stamp; 0 for none

int secondsSince(int stamp);  // 0 for a stamp in the future
// The rest of a duration that began at the stamp. Never negative, and never more than the duration, even if
// the clock was set back.
int secondsLeftOf(int duration, int stamp);
int nowMinus(int seconds);  // the stamp of this many seconds ago
// Returns the stamp or, if it is in the future because the clock was set back, the current time.
int limitToNow(int stamp);
// False when the phone has lost its date, which is then before the game was made. Don't store such times: a
// season would be over once the date is right again.
bool isClockSet();
int stampAfter(int stamp, int seconds);  // the stamp this many seconds later
int secondsUntil(int stamp);             // negative for the past

// The local calendar date with months 1 to 12 and the full year.
std::tm getCurrentDate();
std::tm getTmFromTime(int stamp);
std::string getCurrentTimeStr();  // "Mon Dec 21 00:25:15 2026\n"

// The current time with another date. As for getTimeFromTm, months count from 0 and years from 1900.
std::tm getCustomDate(int year, int month, int day);

// Converts a UTC date with months from 0 and years from 1900 to seconds since 1970. Values out of range are
// carried over; -1 for dates before 1970.
std::int64_t getTimeFromTm(const std::tm& date);

struct Date {
    int day = 0, month = 0, year = 0;  // months 1 to 12, full years
};

// Leap days from the year 1 to this date; 29 February counts from March on.
int getCountLeapYears(Date date);
// Positive when the second date is later.
int getNumberOfDaysDifference(Date first, Date second);
