// Drawn glyphs, shared by all labels: white, to be tinted, on the same atlas pages as the pictures.
#pragma once

#include <cstdint>

#include "engine/draw/Texture.h"
#include "engine/text/FontFace.h"

namespace engine {

// How a glyph is drawn, in steps of a quarter pixel.
struct GlyphLook {
    std::uint16_t size = 0;  // of the font
    std::uint8_t outline = 0, blur = 0;
    bool thick = false;
    bool operator==(const GlyphLook&) const = default;
};

struct GlyphPicture {
    RefPtr<Texture> texture;  // none for a blank
    Vec2 corner;              // its lower left, in pixels from the glyph's origin
};

namespace GlyphPictures {

const GlyphPicture& get(const FontFace& face, std::uint32_t glyph, GlyphLook look);
void dropUnused();  // all but the latest

}  // namespace GlyphPictures

}  // namespace engine
