#include "engine/core/Numbers.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <limits>

namespace engine {
namespace {

// Skips blanks and a plus sign before the number.
std::string_view numberStart(std::string_view text) {
    const std::size_t start = text.find_first_not_of(" \t\r\n\v\f");
    if (start == std::string_view::npos) return {};
    text.remove_prefix(start);
    if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
    return text;
}

template <class Integer>
Integer parseInteger(std::string_view text, Integer fallback) {
    text = numberStart(text);
    Integer number = 0;
    const auto result = std::from_chars(text.data(), text.data() + text.size(), number);
    if (result.ec == std::errc::invalid_argument) return fallback;
    if (result.ec == std::errc::result_out_of_range) {
        using Limits = std::numeric_limits<Integer>;
        return text[0] == '-' ? Limits::min() : Limits::max();
    }
    return number;
}

// For a number beyond the range of double: true when it is too close to 0, false when it is too large.
// Without an exponent, it is too close to 0 if there are only zeros before the decimal point.
bool isTiny(std::string_view number) {
    const std::size_t exponent = number.find_first_of("eE");
    if (exponent != std::string_view::npos) return number.substr(exponent + 1).starts_with('-');
    return number.find_first_not_of("-0") == number.find('.');
}

}  // namespace

int toInt(std::string_view text, int fallback) {
    return parseInteger<int>(text, fallback);
}

std::int64_t toInt64(std::string_view text, std::int64_t fallback) {
    return parseInteger<std::int64_t>(text, fallback);
}

double toDouble(std::string_view text, double fallback) {
    text = numberStart(text);
    const std::string_view digits = text.starts_with('-') ? text.substr(1) : text;
    // from_chars also accepts "inf" and "nan", which no caller could use.
    if (digits.empty() || (digits[0] != '.' && (digits[0] < '0' || digits[0] > '9'))) return fallback;
    double number = 0;
    const auto result = std::from_chars(text.data(), text.data() + text.size(), number);
    if (result.ec == std::errc::invalid_argument) return fallback;
    if (result.ec == std::errc::result_out_of_range) {
        if (isTiny({text.data(), result.ptr})) return 0;
        const double largest = std::numeric_limits<double>::max();
        return text[0] == '-' ? -largest : largest;
    }
    return number;
}

float toFloat(std::string_view text, float fallback) {
    const double largest = std::numeric_limits<float>::max();
    return static_cast<float>(std::clamp(toDouble(text, fallback), -largest, largest));
}

std::vector<double> splitNumbers(std::string_view text, std::string_view separators) {
    std::vector<double> numbers;
    while (!text.empty()) {
        const std::size_t end = std::min(text.find_first_of(separators), text.size());
        if (end > 0) numbers.push_back(toDouble(text.substr(0, end)));
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return numbers;
}

std::string numberText(double number) {
    char buffer[32];
    const auto result = std::to_chars(buffer, buffer + sizeof buffer, number);
    return {buffer, result.ptr};
}

}  // namespace engine
