#include "engine/text/FontFace.h"

#include <algorithm>

namespace engine {

namespace {

std::shared_ptr<FT_LibraryRec_> freeType() {
    static const std::shared_ptr<FT_LibraryRec_> library = [] {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return std::shared_ptr<FT_LibraryRec_>(made, FT_Done_FreeType);
    }();
    return library;
}

}  // namespace

std::unique_ptr<FontFace> FontFace::open(const std::string& file, int index) {
    FT_Face face = nullptr;
    if (FT_New_Face(freeType().get(), file.c_str(), index, &face) != 0) return nullptr;
    std::unique_ptr<FontFace> result(new FontFace);
    result->library = freeType();
    result->drawing = face;
    if (!FT_IS_SCALABLE(face) || face->units_per_EM == 0) return nullptr;

    hb_blob_t* blob = hb_blob_create_from_file(file.c_str());
    hb_face_t* tables = hb_face_create(blob, static_cast<unsigned>(index & 0xffff));
    result->shaping = hb_font_create(tables);
    if (const int instance = index >> 16; instance > 0)
        hb_font_set_var_named_instance(result->shaping, static_cast<unsigned>(instance - 1));
    hb_face_destroy(tables);
    hb_blob_destroy(blob);

    result->perUnit = 1.f / face->units_per_EM;
    result->up = static_cast<float>(face->ascender) * result->perUnit;
    result->down = -static_cast<float>(face->descender) * result->perUnit;
    result->line = std::max(static_cast<float>(face->height) * result->perUnit, result->up + result->down);
    return result;
}

FontFace::~FontFace() {
    if (shaping) hb_font_destroy(shaping);
    if (drawing) FT_Done_Face(drawing);
}

bool FontFace::has(char32_t character) const {
    hb_codepoint_t glyph = 0;
    return hb_font_get_nominal_glyph(shaping, character, &glyph) != 0;
}

}  // namespace engine
