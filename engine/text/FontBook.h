// Finds the font for a name and, where that font lacks a character, another one that has it.
#pragma once

#include <string_view>

namespace engine {

class FontFace;

namespace FontBook {

struct Choice {
    FontFace* face = nullptr;  // null only when the device has no font at all
    bool isBold = false;       // the face itself is bold, nothing needs to be thickened
};

// A packaged file or an installed family; what is unknown gives the device's standard font.
Choice find(std::string_view name, bool bold);
// A font with this character; null when the device has none.
FontFace* withCharacter(char32_t character, bool bold);
// Packaged fonts to look there first, before the device's. Set before the first text.
void fallBackTo(std::string_view regular, std::string_view bold);

}  // namespace FontBook

}  // namespace engine
