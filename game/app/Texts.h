// Text helpers. Most lists in tables, settings and remote values are read with the two split functions, so
// their treatment of empty parts is part of those formats.
#pragma once

#include <string>
#include <string_view>
#include <vector>

// Splits at any of the delimiter characters. Keeps empty parts except a last one: "a,,b," gives "a", "" and
// "b"; an empty text gives nothing.
std::vector<std::string> componentsSeparatedByString(std::string_view text, std::string_view delimiters);

// Splits at a whole separator text and keeps every part: "a;" gives "a" and ""; an empty text gives one "".
std::vector<std::string> componentsSeparatedByWord(std::string_view text, std::string_view separator);

// Doesn't search the inserted texts again. An empty search text changes nothing.
std::string replaceAll(std::string text, std::string_view search, std::string_view replacement);

// These functions change only ASCII letters.
std::string capitalize(std::string text);      // "dRAGON fire" becomes "Dragon fire"
std::string capitalizeWord(std::string text);  // all letters: "Dragon fire" becomes "DRAGON FIRE"
std::string toLowerString(std::string text);

// Converts a database text; null becomes empty.
std::string convertCharToString(const unsigned char* text);
