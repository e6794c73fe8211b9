// Amounts and times as the screens show them, the units of time in the player's language.
// Amounts and times are 0 or more; a negative amount is shown as it is.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

struct NumberTexts {
    // The short form: up to four digits before " K", " M" or " B", the rest cut off.
    static std::string getStringFromValue(int64_t value);
    static std::string getStringCommaFormated(int64_t value);    // 1,234,567
    static std::string getStringCommaFormatedBD(int64_t value);  // 12,34,567

    static int getTotalTime(std::string_view duration);         // "1d 2h 3m 4s" in seconds
    static std::string getClockTimeString(int seconds);         // 27:46:40, hours not folded into days
    static std::string getShortClockTimeString(int seconds);    // 46:40, and 27:46:40 from an hour on
    static std::string getClockTimeStringWithDay(int seconds);  // 01:03:46:40
    static std::string getTimeString(int seconds);              // 1h2m5s
    static std::string getProgressTimeString(int seconds);      // the two largest units: 1d 3h
};
