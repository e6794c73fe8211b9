// Turns a text into placed glyphs: a font for each character, right-to-left parts, shaping, lines.
// Engine thread only.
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
    Vec2 place;  // of its origin on the baseline; from the text's top left, y up (so below 0)
};

struct TextStyle {
    FontBook::Choice font;
    float size = 0;
    float lineSpacing = 0;  // from one line to the next, as a share of the size; 0: the font's own
    bool bold = false;
    float wrapWidth = 0;  // 0: only at line ends in the text
    float align = 0.5f;   // 0 left, 1 right, among lines or in the wrap width
};

class TextLayout {
public:
    void set(std::string_view utf8, const TextStyle& style);
    const std::vector<PlacedGlyph>& glyphs() const { return placed; }
    // Of the lines; the wrap width doesn't count.
    Size extent() const { return size; }

private:
    std::vector<PlacedGlyph> placed;
    Size size;
};

}  // namespace engine
