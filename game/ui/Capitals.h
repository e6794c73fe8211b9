// Capitals for the texts that the player reads: with the accented letters of the game's languages, "Beschwören" too.
#pragma once

#include <string>

#include "game/app/Texts.h"

inline std::string inCapitals(std::string text) {
    // In UTF-8 the small letters from à to þ begin with one byte, and lie as far from their capitals as a from A.
    constexpr unsigned char accented = 0xc3, firstSmall = 0xa0, lastSmall = 0xbe, divisionSign = 0xb7;
    for (size_t i = 1; i < text.size(); ++i) {
        const unsigned char lead = text[i - 1], letter = text[i];
        if (lead == accented && letter >= firstSmall && letter <= lastSmall && letter != divisionSign)
            text[i] = static_cast<char>(letter - ('a' - 'A'));
    }
    return capitalizeWord(std::move(text));
}
