#include "game/app/Times.h"

#include <algorithm>
#include <chrono>

#include "engine/core/Clock.h"

namespace {

std::tm toCalendarDate(std::tm date) {
    date.tm_mon += 1;
    date.tm_year += 1900;
    return date;
}

// Days since 1 January 1970. The month counts from 0; months and days may be out of range.
std::int64_t dayNumber(int year, int month, int day) {
    const auto wholeMonth = std::chrono::year(year) / std::chrono::January + std::chrono::months(month);
    return std::chrono::sys_days(wholeMonth / 1).time_since_epoch().count() + day - 1;
}

}  // namespace

int getTime() {
    return static_cast<int>(engine::WallClock::now());
}

std::int64_t timeOf(int stamp) {
    const std::int64_t now = engine::WallClock::now();
    return stamp == 0 ? 0 : now + static_cast<std::int32_t>(stamp - now);
}

int secondsSince(int stamp) {
    return static_cast<int>(std::clamp<std::int64_t>(engine::WallClock::now() - timeOf(stamp), 0, INT32_MAX));
}

int secondsLeftOf(int duration, int stamp) {
    return std::max(0, std::max(0, duration) - secondsSince(stamp));
}

int nowMinus(int seconds) {
    return static_cast<int>(engine::WallClock::now() - seconds);
}

int limitToNow(int stamp) {
    return timeOf(stamp) > engine::WallClock::now() ? getTime() : stamp;
}

bool isClockSet() {
    constexpr std::int64_t earliestValidTime = 1'798'000'000;  // the game was made in December 2026
    return engine::WallClock::now() > earliestValidTime;
}

int stampAfter(int stamp, int seconds) {
    return static_cast<int>(std::int64_t{stamp} + seconds);
}

int secondsUntil(int stamp) {
    return static_cast<int>(std::int64_t{stamp} - getTime());
}

std::tm getCurrentDate() {
    return toCalendarDate(engine::WallClock::localDate());
}

std::tm getTmFromTime(int stamp) {
    return toCalendarDate(engine::WallClock::localDate(timeOf(stamp)));
}

std::string getCurrentTimeStr() {
    const std::tm now = engine::WallClock::localDate();
    char text[64];
    return {text, std::strftime(text, sizeof text, "%a %b %e %H:%M:%S %Y\n", &now)};
}

std::tm getCustomDate(int year, int month, int day) {
    std::tm date = engine::WallClock::localDate();
    date.tm_year = year;
    date.tm_mon = month;
    date.tm_mday = day;
    return date;
}

std::int64_t getTimeFromTm(const std::tm& date) {
    const std::int64_t days = dayNumber(1900 + date.tm_year, date.tm_mon, date.tm_mday);
    const std::int64_t seconds = ((days * 24 + date.tm_hour) * 60 + date.tm_min) * 60 + date.tm_sec;
    return std::max<std::int64_t>(seconds, -1);
}

int getCountLeapYears(Date date) {
    const int year = date.month <= 2 ? date.year - 1 : date.year;
    return year / 4 - year / 100 + year / 400;
}

int getNumberOfDaysDifference(Date first, Date second) {
    return static_cast<int>(dayNumber(second.year, second.month - 1, second.day) -
                            dayNumber(first.year, first.month - 1, first.day));
}
