// The engine's log: one plain line a message, on the error output. Usable from any thread.
// Never write passwords, keys or a player's personal data into it.
#pragma once

#include <concepts>
#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>

namespace engine {

// Replaces each "{}" of the pattern by the next piece. Pieces left over are appended, so nothing gets lost.
std::string formatText(std::string_view pattern, std::initializer_list<std::string> pieces);

inline std::string textOf(std::string_view text) {
    return std::string(text);
}
template <class Number>
requires std::integral<Number> || std::floating_point<Number> std::string textOf(Number number) {
    if constexpr (std::same_as<Number, bool>)
        return number ? "true" : "false";
    else
        return std::to_string(number);
}

void writeLogLine(const std::string& line);
bool isFirstLogOf(std::string_view key);

// logLine("Download of {} failed", path);
template <class... Pieces>
void logLine(std::string_view pattern, const Pieces&... pieces) {
    writeLogLine(formatText(pattern, {textOf(pieces)...}));
}

// Logs only the first time for this key: for what a screen would otherwise repeat at every frame.
template <class... Pieces>
void logOnce(std::string_view key, std::string_view pattern, const Pieces&... pieces) {
    if (isFirstLogOf(key)) logLine(pattern, pieces...);
}

// For a packaged picture, sound or other asset that isn't there or is broken: the game goes on without it; scripts and tests
// fail. Logged once for each.
void logMissing(std::string_view kind, std::string_view name);
std::string missingAssets();  // all that were; empty when none

// Sends the lines elsewhere, to a test or a log file; an empty function restores the error output.
void setLogOutput(std::function<void(const std::string& line)> output);

}  // namespace engine
