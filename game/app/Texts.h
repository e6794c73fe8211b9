// The game's small text tools. Nearly every list in tables, settings and remote values is read with the two
// splitters, so what they do with empty pieces is part of those formats.
#pragma once

#include <string>
#include <string_view>
#include <vector>

// Splits at any one of the delimiter characters. Inner empty pieces stay, a last empty one is dropped: "a,,b,"
// gives "a", "" and "b"; an empty text gives nothing.
std::vector<std::string> componentsSeparatedByString(std::string_view text, std::string_view delimiters);

// Splits at a whole separator text and keeps every piece: "a;" gives "a" and ""; an empty text gives one "".
std::vector<std::string> componentsSeparatedByWord(std::string_view text, std::string_view separator);

// The replacement itself is not searched again. An empty search text changes nothing.
std::string replaceAll(std::string text, std::string_view search, std::string_view replacement);

// These change ASCII letters only.
std::string capitalize(std::string text);  // "dRAGON fire" becomes "Dragon fire"
std::string capitalizeWord(std::string text);
std::string toLowerString(std::string text);

// A text column of the database; empty for null.
std::string convertCharToString(const unsigned char* text);
