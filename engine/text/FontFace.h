// An opened font file: its characters, metrics, shaping and rasterising. Metrics are in ems; multiply them by
// the font size to get points.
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
    // Null when the file isn't a scalable font. `index` is FreeType's: the face within the file, and in the
    // upper 16 bits the instance of a variable font.
    static std::unique_ptr<FontFace> open(const std::string& file, int index);
    ~FontFace();
    FontFace(const FontFace&) = delete;
    FontFace& operator=(const FontFace&) = delete;

    bool has(char32_t character) const;
    float ascent() const { return up; }
    float descent() const { return down; }  // as a positive number
    float lineHeight() const { return line; }
    float unit() const { return perUnit; }  // ems in one font unit, the unit of shaper()
    hb_font_t* shaper() const { return shaping; }
    FT_Face drawer() const { return drawing; }

private:
    FontFace() = default;
    std::shared_ptr<FT_LibraryRec_> library;  // must outlive all faces, also at exit
    FT_Face drawing = nullptr;
    hb_font_t* shaping = nullptr;
    float up = 0, down = 0, line = 0, perUnit = 0;
};

}  // namespace engine
