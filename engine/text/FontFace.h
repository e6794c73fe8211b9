// One opened font file: which characters it has, its measures, and how it shapes and draws them.
// Measures count in ems; multiplied by a font size they are points.
#pragma once

#include <ft2build.h>
#include <hb.h>
#include FT_FREETYPE_H

#include <cstdint>
#include <memory>
#include <string>

namespace engine {

class FontFace {
public:
    // Null when the file is no font.
    static std::unique_ptr<FontFace> open(const std::string& file, int index);
    ~FontFace();
    FontFace(const FontFace&) = delete;
    FontFace& operator=(const FontFace&) = delete;

    bool has(char32_t character) const;
    float ascent() const { return up; }
    float descent() const { return down; }  // positive
    float lineHeight() const { return line; }
    float unit() const { return perUnit; }  // ems of one unit of the shaper
    hb_font_t* shaper() const { return shaping; }
    FT_Face drawer() const { return drawing; }

private:
    FontFace() = default;
    std::shared_ptr<FT_LibraryRec_> library;  // outlives its faces, at exit too
    FT_Face drawing = nullptr;
    hb_font_t* shaping = nullptr;
    float up = 0, down = 0, line = 0, perUnit = 0;
};

}  // namespace engine
