// Texture atlases: small pictures and glyphs share pages, so that a whole screen takes few draw calls. Each
// page begins with a white spot for drawing plain colours.
#pragma once

#include <cstdint>

#include "engine/core/Geometry.h"
#include "engine/draw/ShelfPacker.h"

namespace engine {

namespace Atlas {

constexpr int pageSize = 2048;
// The middle of the white spot, in texture coordinates from 0 to 1.
constexpr Vec2 whitePlace{2.f / pageSize, 2.f / pageSize};

struct Place {
    unsigned texture = 0;
    ShelfPacker::Spot spot;  // top left of the picture without its border, in pixels of the page
    int width = 0, height = 0;
};

// How the border around a picture is filled to prevent bleeding: with its own edge pixels, or transparent.
enum class Border : std::uint8_t { edge, transparent };

// Whether a picture of this size is small enough for an atlas page.
bool fits(int width, int height);
// Never fails for a size that fits(). The pixels are premultiplied.
Place add(int width, int height, const std::uint8_t* pixels, Border border);
void write(const Place& place, const std::uint8_t* pixels, Border border);
void remove(const Place& place);

bool isPage(unsigned texture);
unsigned anyPage();  // the texture of a page, for drawing plain colours

}  // namespace Atlas

}  // namespace engine
