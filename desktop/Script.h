// Plays the game from a text: one command a line, "#" begins a comment, texts with blanks stand in quotes.
//
//     until "Market" 30
//     tap "Market"
//     shot market.png
#pragma once

#include <string>
#include <string_view>

#include "desktop/Player.h"

class Script {
public:
    // The first line that did not hold, with its number and reason; empty when all did.
    static std::string play(std::string_view text, Program& program);
};
