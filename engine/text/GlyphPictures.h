// Rasterised glyphs, shared by all labels: white, tinted when drawn, on the same atlas pages as pictures.
#pragma once

#include <cstdint>

#include "engine/draw/Texture.h"
#include "engine/text/FontFace.h"

namespace engine {

// How a glyph is rasterised, in quarter pixels.
struct GlyphLook {
    std::uint16_t size = 0;  // font size
    std::uint8_t outline = 0, blur = 0;
    bool thick = false;  // synthetic bold
    bool operator==(const GlyphLook&) const = default;
};

struct GlyphPicture {
    RefPtr<Texture> texture;  // null for a blank
    Vec2 corner;              // the picture's lower left, in pixels from the glyph's origin
};

namespace GlyphPictures {

const GlyphPicture& get(const FontFace& face, std::uint32_t glyph, GlyphLook look);
// Frees glyphs that no label shows, except the most recently used ones, up to a memory limit.
void dropUnused();

}  // namespace GlyphPictures

}  // namespace engine
