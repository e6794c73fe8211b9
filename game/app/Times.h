// The game's time: whole seconds since 1970 in an int, the scale of every time stamp in settings and tables, and
// calendar records. All of it follows the engine's wall clock, which tests and scripts can set.
#pragma once

#include <ctime>
#include <string>

int getTime();

// The time since a stamp, and what is left of a duration that began at it: never below 0, never more than the duration,
// also when the clock was set back. Both stay right when the int runs over in 2038, so prefer them to own arithmetic, and
// test a stamp for "none" with == 0.
int secondsSince(int stamp);
int secondsLeftOf(int duration, int stamp);
int stampBefore(int seconds);  // of so long ago

// The local calendar in the form that players read: months 1 to 12 and the full year.
std::tm getCurrentDate();
std::tm getTmFromTime(int seconds);
std::string getCurrentTimeStr();  // "Mon Dec 21 00:25:15 2026\n"

// Now, with another day. The values are taken as they are: for getTimeFromTm months count from 0 and years from
// 1900.
std::tm getCustomDate(int year, int month, int day);

// The seconds of a record whose months count from 0 and years from 1900, read as UTC. Fields beyond their range
// add up; -1 before 1970 and after January 2038.
int getTimeFromTm(const std::tm& date);

struct Date {
    int day = 0, month = 0, year = 0;  // months from 1, full years
};

// The leap days from the year 1 to that date; the 29th of February counts from March on.
int getCountLeapYears(Date date);
// Positive when the second is later.
int getNumberOfDaysDifference(Date first, Date second);
