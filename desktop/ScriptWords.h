// Splits a line of a script into words.
#pragma once

#include <optional>
#include <string>
#include <vector>

struct ScriptWord {
    std::string text;
    bool isQuoted = false;  // a quoted word is always a text, never a number or keyword

    bool is(std::string_view keyword) const { return !isQuoted && text == keyword; }
    std::optional<double> number() const;  // empty when the word isn't a number
    // The word as a number; "50%" gives half of `whole`. Empty when it is neither.
    std::optional<float> coordinate(float whole) const;
};
using ScriptWords = std::vector<ScriptWord>;

// Quotes keep blanks together; a "#" outside quotes begins a comment. Empty when a quote isn't closed.
std::optional<ScriptWords> wordsOf(const std::string& line);
