// Shared pages on the graphics card: small pictures and glyphs lie side by side on them, so that a whole screen
// takes few draw calls. Each page begins with a white spot, from which plain colours are drawn.
#pragma once

#include <cstdint>

#include "engine/core/Geometry.h"
#include "engine/draw/ShelfPacker.h"

namespace engine {

namespace Atlas {

constexpr int pageSize = 2048;
constexpr Vec2 whitePlace{2.f / pageSize, 2.f / pageSize};

struct Place {
    unsigned texture = 0;
    ShelfPacker::Spot spot;  // of the picture itself, inside its border
    int width = 0, height = 0;
};

// What a picture's border repeats, so that nothing bleeds in from neighbours: its own edge, or nothing.
enum class Border : std::uint8_t { edge, transparent };

bool takes(int width, int height);
// Never fails for sizes that it takes. The pixels are premultiplied.
Place add(int width, int height, const std::uint8_t* pixels, Border border);
void write(const Place& place, const std::uint8_t* pixels, Border border);
void remove(const Place& place);

bool isPage(unsigned texture);
unsigned anyPage();

}  // namespace Atlas

}  // namespace engine
