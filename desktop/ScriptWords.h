// Splits a line of a script into words.
#pragma once

#include <optional>
#include <string>
#include <vector>

struct ScriptWord {
    std::string text;
    bool isQuoted = false;  // `tap "360 640"` is a text

    bool is(std::string_view keyword) const { return !isQuoted && text == keyword; }
    std::optional<double> number() const;
    // A number, or "50%" of the whole.
    std::optional<float> length(float whole) const;
};
using ScriptWords = std::vector<ScriptWord>;

// Quotes keep blanks together; a "#" outside quotes begins a comment. Empty when a quote isn't closed.
std::optional<ScriptWords> wordsOf(const std::string& line);
