// What an object's buttons carry: pictures, prices, levels and clocks, each at its place on the round plate. The index names
// a button of the present button bar; without such a button nothing happens.
#pragma once

#include <string_view>

#include "game/EngineNames.h"

namespace engine {
class Label;
class Sprite;
}  // namespace engine

struct ButtonFaces {
    // In the middle of the plate, so large or in its own size.
    static Sprite* loadPLOMMenuCenterImage(int buttonIndex, std::string_view picture, float size = 0);
    // Over the upper rim: a level, a clock.
    static Label* loadPLOMMenuUpperText(int buttonIndex, std::string_view text);
    // A resource and its amount "lblButtonText".
    static Label* loadPLOMMenuCenterImageText(int buttonIndex, std::string_view picture,
                                              std::string_view text);
};
