// Formats amounts and times for the screen, with time units in the player's language. Amounts and times
// should be 0 or more; negative amounts aren't shortened.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

struct NumberTexts {
    // Short form: up to four digits and " K", " M" or " B"; truncated, not rounded.
    static std::string getStringFromValue(int64_t value);
    static std::string getStringCommaFormated(int64_t value);    // 1,234,567
    static std::string getStringCommaFormatedBD(int64_t value);  // 12,34,567
    static std::string percentage(double percent);               // 44.4%, or 0%

    static int getTotalTime(std::string_view duration);         // converts "1d 2h 3m 4s" to seconds
    static std::string getClockTimeString(int seconds);         // 27:46:40, without days
    static std::string getShortClockTimeString(int seconds);    // 46:40, or 27:46:40 from one hour on
    static std::string getClockTimeStringWithDay(int seconds);  // 01:03:46:40
    static std::string getTimeString(int seconds);              // 1h2m5s
    static std::string getProgressTimeString(int seconds);      // the two largest units: 1d 3h
};
