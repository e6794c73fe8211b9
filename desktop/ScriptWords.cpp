#include "desktop/ScriptWords.h"

#include <algorithm>
#include <charconv>
#include <cmath>

std::optional<double> ScriptWord::number() const {
    std::string_view digits = text;
    if (digits.starts_with('+')) digits.remove_prefix(1);
    double value = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value);
    if (isQuoted || error != std::errc() || end != digits.data() + digits.size() || !std::isfinite(value))
        return std::nullopt;
    return value;
}

std::optional<float> ScriptWord::coordinate(float whole) const {
    const bool isPart = text.ends_with('%');
    const auto value = isPart ? ScriptWord{text.substr(0, text.size() - 1), isQuoted}.number() : number();
    if (!value) return std::nullopt;
    return static_cast<float>(isPart ? *value * whole / 100 : *value);
}

std::optional<ScriptWords> wordsOf(const std::string& line) {
    constexpr const char* blanks = " \t\r";
    ScriptWords words;
    for (size_t i = line.find_first_not_of(blanks); i < line.size(); i = line.find_first_not_of(blanks, i)) {
        if (line[i] == '#') break;
        const bool isQuoted = line[i] == '"';
        if (isQuoted) ++i;
        const size_t end =
            isQuoted ? line.find('"', i) : std::min(line.find_first_of(" \t\r#", i), line.size());
        if (end == std::string::npos) return std::nullopt;
        words.push_back({line.substr(i, end - i), isQuoted});
        i = isQuoted ? end + 1 : end;
    }
    return words;
}
