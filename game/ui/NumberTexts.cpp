#include "game/ui/NumberTexts.h"

#include <cmath>

#include "game/app/LocalizationManager.h"
#include "game/data/Duration.h"

namespace {

constexpr int minute = 60, hour = 60 * minute, day = 24 * hour;

std::string twoDigits(int number) {
    const std::string digits = std::to_string(number);
    return digits.size() == 1 ? '0' + digits : digits;
}

// Inserts the language's separator before the last three digits, and further left after every `group` digits.
std::string grouped(int64_t value, int group) {
    std::string text = std::to_string(value);
    const std::string separator = localizedAs(", (thousands)", ",");
    const int sign = value < 0 ? 1 : 0;
    for (int place = static_cast<int>(text.size()) - 3; place > sign; place -= group)
        text.insert(place, separator);
    return text;
}

}  // namespace

std::string NumberTexts::percentage(double percent) {
    const long tenths = std::lround(percent * 10);
    if (tenths == 0) return "0%";
    return std::to_string(tenths / 10) + localizedAs(". (decimals)", ".") + std::to_string(tenths % 10) + "%";
}

std::string NumberTexts::getStringFromValue(int64_t value) {
    constexpr struct {
        int64_t size;
        const char* sign;
    } units[] = {{1'000'000'000, " B"}, {1'000'000, " M"}, {1'000, " K"}};
    for (const auto& [size, sign] : units)
        if (value >= 10 * size) return std::to_string(value / size) + sign;
    return std::to_string(value);
}

std::string NumberTexts::getStringCommaFormated(int64_t value) {
    return grouped(value, 3);
}

// Indian grouping (12,34,567) is used in English and Hindi; other languages get the usual one.
std::string NumberTexts::getStringCommaFormatedBD(int64_t value) {
    const LocalizationManager& texts = *LocalizationManager::sharedManager();
    const bool usesIndianGrouping = !texts.isTranslated() || texts.dictionaryName == "hindi";
    return grouped(value, usesIndianGrouping ? 2 : 3);
}

int NumberTexts::getTotalTime(std::string_view duration) {
    return durationSeconds(duration);
}

std::string NumberTexts::getClockTimeString(int seconds) {
    return twoDigits(seconds / hour) + ":" + twoDigits(seconds % hour / minute) + ":" +
           twoDigits(seconds % minute);
}

std::string NumberTexts::getShortClockTimeString(int seconds) {
    return seconds < hour ? twoDigits(seconds / minute) + ":" + twoDigits(seconds % minute)
                          : getClockTimeString(seconds);
}

std::string NumberTexts::getClockTimeStringWithDay(int seconds) {
    return twoDigits(seconds / day) + ":" + getClockTimeString(seconds % day);
}

std::string NumberTexts::getTimeString(int seconds) {
    std::string text;
    if (seconds >= hour) text += localized("%@h", seconds / hour);
    if (seconds % hour >= minute) text += localized("%@m", seconds % hour / minute);
    return text + localized("%@s", seconds % minute);
}

std::string NumberTexts::getProgressTimeString(int seconds) {
    constexpr struct {
        int size;
        const char* text;
    } units[] = {{day, "%@d"}, {hour, "%@h"}, {minute, "%@m"}, {1, "%@s"}};
    for (int i = 0; i < 3; ++i) {
        const auto &large = units[i], &small = units[i + 1];
        if (seconds < large.size) continue;
        return localized(large.text, seconds / large.size) + " " +
               localized(small.text, seconds % large.size / small.size);
    }
    return localized("%@s", seconds);
}
