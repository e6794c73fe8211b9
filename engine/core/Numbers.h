// Parses numbers from unchecked text: settings, tables, server answers. Skips leading blanks and ignores what
// follows the number. Returns the fallback when there is no number, and the type's nearest limit when it is
// out of range. Never throws and doesn't depend on the locale.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

int toInt(std::string_view text, int fallback = 0);
std::int64_t toInt64(std::string_view text, std::int64_t fallback = 0);
float toFloat(std::string_view text, float fallback = 0);
double toDouble(std::string_view text, double fallback = 0);

// Splits the text at any of the separator characters: "{{1,2},{3,4}}" split at "{,}" gives 1, 2, 3 and 4.
// Skips empty pieces; a piece that isn't a number gives 0.
std::vector<double> splitNumbers(std::string_view text, std::string_view separators);

// The shortest text that reads back as the same number: 2, 0.5, 1e+20.
std::string numberText(double number);

}  // namespace engine
