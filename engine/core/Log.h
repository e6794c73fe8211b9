// The engine's log: one line for each message, on standard error. Usable from any thread. Never write
// passwords, keys or a player's personal data into it.
#pragma once

#include <concepts>
#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>

namespace engine {

// Replaces each "{}" of the pattern by the next piece, and appends surplus pieces.
std::string formatText(std::string_view pattern, std::initializer_list<std::string> pieces);

inline std::string textOf(std::string_view text) {
    return std::string(text);
}
template <class Number>
    requires std::integral<Number> || std::floating_point<Number>
std::string textOf(Number number) {
    if constexpr (std::same_as<Number, bool>)
        return number ? "true" : "false";
    else
        return std::to_string(number);
}

void writeLogLine(const std::string& line);
bool isFirstLogOf(std::string_view key);  // true only at the first call for each key

// logLine("Download of {} failed", path);
template <class... Pieces>
void logLine(std::string_view pattern, const Pieces&... pieces) {
    writeLogLine(formatText(pattern, {textOf(pieces)...}));
}

// Logs only once for each key, for messages that would otherwise repeat every frame.
template <class... Pieces>
void logOnce(std::string_view key, std::string_view pattern, const Pieces&... pieces) {
    if (isFirstLogOf(key)) logLine(pattern, pieces...);
}

// Logs that a packaged picture, sound or other asset is missing or broken, once for each asset. The game
// continues without the asset; scripts and tests fail.
void logMissing(std::string_view kind, std::string_view name);
std::string missingAssets();  // all messages of logMissing so far; empty when there were none

// Redirects the log to a test or a file; an empty function restores standard error.
void setLogOutput(std::function<void(const std::string& line)> output);

}  // namespace engine
