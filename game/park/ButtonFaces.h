// Adds pictures, prices, levels and clocks to the round buttons of an object. `buttonIndex` refers to the
// current button bar; invalid ones are ignored.
#pragma once

#include <string_view>

#include "game/EngineNames.h"

namespace engine {
class Label;
class Sprite;
}  // namespace engine

struct ButtonFaces {
    // In the centre of the plate, scaled to `size`, or in its own size if that is 0.
    static Sprite* loadPLOMMenuCenterImage(int buttonIndex, std::string_view picture, float size = 0);
    // Over the upper edge: a level or a clock.
    static Label* loadPLOMMenuUpperText(int buttonIndex, std::string_view text);
    // A resource's picture and its amount. The label is named "lblButtonText".
    static Label* loadPLOMMenuCenterImageText(int buttonIndex, std::string_view picture,
                                              std::string_view text);
};
