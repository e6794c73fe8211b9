// Adds pictures, prices, levels and clocks to the round buttons of an object. `buttonIndex` refers to the
// current button bar; invalid indices are ignored.
#pragma once

#include <string_view>

#include "game/EngineNames.h"

namespace engine {
class Label;
class Sprite;
}  // namespace engine

struct ButtonFaces {
    // Adds a picture in the centre of the button's plate. It is scaled to `size`, unless that is 0.
    static Sprite* loadPLOMMenuCenterImage(int buttonIndex, std::string_view picture, float size = 0);
    // Adds a level or the time left at the button's upper edge.
    static Label* loadPLOMMenuUpperText(int buttonIndex, std::string_view text);
    // Adds a resource's picture, or that of coins if the file is missing, and its amount. The label is named
    // "lblButtonText".
    static Label* loadPLOMMenuCenterImageText(int buttonIndex, std::string_view picture,
                                              std::string_view text);
};
