// Lays out a text as positioned glyphs: font fallback, bidirectional text, shaping and line breaks. Engine
// thread only.
#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/text/FontBook.h"

namespace engine {

struct PlacedGlyph {
    FontFace* face;
    std::uint32_t glyph;
    // The glyph's origin on the baseline, relative to the text's top left. Y points up, so it is negative.
    Vec2 place;
};

struct TextStyle {
    FontBook::Choice font;
    float size = 0;
    float lineSpacing = 0;  // distance between lines as a share of the font size; 0: the font's own
    bool bold = false;
    float wrapWidth = 0;  // 0: breaks only at newlines
    float align = 0.5f;   // 0 left, 1 right; within the wrap width or the longest line
};

class TextLayout {
public:
    void set(std::string_view utf8, const TextStyle& style);
    const std::vector<PlacedGlyph>& glyphs() const { return placed; }
    // The size of the lines; may be less than the wrap width.
    Size extent() const { return size; }

private:
    std::vector<PlacedGlyph> placed;
    Size size;
};

}  // namespace engine
