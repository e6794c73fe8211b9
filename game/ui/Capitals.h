// Converts a text to upper case, including the accented letters à to þ: "Beschwören" becomes
// "BESCHWÖREN".
#pragma once

#include <string>

#include "game/app/Texts.h"

inline std::string inCapitals(std::string text) {
    // In UTF-8 the letters à to þ share their first byte; their offset to capitals is the same as in ASCII.
    constexpr unsigned char accented = 0xc3, firstSmall = 0xa0, lastSmall = 0xbe, divisionSign = 0xb7;
    for (size_t i = 1; i < text.size(); ++i) {
        const unsigned char lead = text[i - 1], letter = text[i];
        if (lead == accented && letter >= firstSmall && letter <= lastSmall && letter != divisionSign)
            text[i] = static_cast<char>(letter - ('a' - 'A'));
    }
    return capitalizeWord(std::move(text));
}
