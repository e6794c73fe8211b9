// A short text that rises over a screen, fades out and removes itself. A new one replaces the previous one.
#pragma once

#include <string_view>

#include "engine/text/Label.h"
#include "game/EngineNames.h"

namespace RisingNotice {

// Sizes and distances are in design points.
struct Look {
    Color3B color;
    float size;
    float start;  // height above the middle of the screen
    float rise;
    float seconds = 2;
};
inline constexpr Look yellow{{255, 255, 0}, 30, 0, 250};
inline constexpr Look largeWhite{{255, 255, 255}, 40, -230, 150};

Label* show(Node* parent, std::string_view text, const Look& look = yellow);

}  // namespace RisingNotice
