// Finds the font for a name, and a fallback font for characters that it lacks.
#pragma once

#include <string_view>

namespace engine {

class FontFace;

namespace FontBook {

struct Choice {
    FontFace* face = nullptr;  // null only when the device has no font at all
    bool isBold = false;       // the face itself is bold, so glyphs needn't be thickened
};

// A packaged file or an installed family; unknown names give the device's default font.
Choice find(std::string_view name, bool bold);
// A font with this character; null when the device has none.
FontFace* withCharacter(char32_t character, bool bold);
// Packaged fallback fonts, tried before the device's. Call it before the first text is laid out.
void setFallbackFonts(std::string_view regular, std::string_view bold);

}  // namespace FontBook

}  // namespace engine
