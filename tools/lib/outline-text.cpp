// Converts texts in any script to outlines, so that pictures can measure and paint them like any other path.
// Usage: outline-text FONT-FOLDER [LANGUAGE FAMILY TEXT]...
// Prints one line for each text: left, top, right and bottom of its ink, then its SVG path. The font size is
// 100, the baseline is at y 0.
#include <fontconfig/fontconfig.h>
#include <fribidi.h>
#include <hb.h>

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <map>
#include <memory>
#include <string>
#include <vector>

namespace {

#if !HB_VERSION_ATLEAST(7, 0, 0)
constexpr auto* hb_font_draw_glyph = hb_font_get_glyph_shape;  // its older name
#endif

constexpr int size = 100;
constexpr int steps = 64;  // HarfBuzz positions per unit of the outline
constexpr const char* fallbackFamily = "Baloo 2";

template <class Thing, class Free>
auto owned(Thing* thing, Free* free) {
    return std::unique_ptr<Thing, Free*>(thing, free);
}

// Uses the heaviest common weight. Fonts stay loaded until the program ends.
hb_font_t* fontOf(const std::string& family) {
    static std::map<std::string, hb_font_t*> fonts;
    hb_font_t*& font = fonts[family];
    if (font) return font;
    const auto wanted = owned(FcNameParse(reinterpret_cast<const FcChar8*>((family + ":extrabold").c_str())),
                              FcPatternDestroy);
    FcConfigSubstitute(nullptr, wanted.get(), FcMatchPattern);
    FcResult result = FcResultMatch;
    const auto found = owned(FcFontMatch(nullptr, wanted.get(), &result), FcPatternDestroy);
    FcChar8* file = nullptr;
    int index = 0;
    FcPatternGetString(found.get(), FC_FILE, 0, &file);
    FcPatternGetInteger(found.get(), FC_INDEX, 0, &index);
    font = hb_font_create(
        hb_face_create(hb_blob_create_from_file(reinterpret_cast<const char*>(file)), unsigned(index)));
    hb_font_set_scale(font, size * steps, size * steps);
    return font;
}

// Characters of one font and direction.
struct Run {
    int first, count;
    hb_font_t* font;
    bool rightToLeft;
};

// Splits a text into runs, from left to right.
std::vector<Run> runsOf(const std::vector<FriBidiChar>& text, const char* family) {
    std::vector<FriBidiLevel> levels(text.size());
    std::vector<FriBidiStrIndex> places(text.size());
    FriBidiParType direction = FRIBIDI_PAR_ON;
    for (const FriBidiChar letter : text)
        if (fribidi_get_bidi_type(letter) == FRIBIDI_TYPE_AL) direction = FRIBIDI_PAR_RTL;
    if (!fribidi_log2vis(text.data(), int(text.size()), &direction, nullptr, places.data(), nullptr,
                         levels.data()))
        return {};
    std::vector<Run> runs;
    for (size_t i = 0; i < text.size(); ++i) {
        hb_codepoint_t glyph = 0;
        hb_font_t* font =
            fontOf(hb_font_get_nominal_glyph(fontOf(family), text[i], &glyph) ? family : fallbackFamily);
        const bool rightToLeft = levels[i] % 2 == 1;
        if (runs.empty() || runs.back().font != font || runs.back().rightToLeft != rightToLeft)
            runs.push_back({int(i), 0, font, rightToLeft});
        ++runs.back().count;
    }
    std::ranges::sort(runs, {}, [&](const Run& run) { return places[size_t(run.first)]; });
    return runs;
}

struct Outline {
    std::string path;
    float left = 1e9f, top = 1e9f, right = -1e9f, bottom = -1e9f;
    int originX = 0, originY = 0;  // of the glyph that is being drawn, in HarfBuzz positions, y up

    void addPoint(float glyphX, float glyphY) {
        const float x = (float(originX) + glyphX) / steps, y = -(float(originY) + glyphY) / steps;
        left = std::min(left, x), right = std::max(right, x), top = std::min(top, y),
        bottom = std::max(bottom, y);
        char numbers[40];
        std::snprintf(numbers, sizeof numbers, "%.1f %.1f ", x, y);
        path += numbers;
    }
};

// Callback for one segment of a glyph's outline, with x and y of each point.
template <char command, class... Numbers>
struct Step {
    static void add(hb_draw_funcs_t*, void* data, hb_draw_state_t*, Numbers... numbers, void*) {
        Outline& outline = *static_cast<Outline*>(data);
        const std::vector<float> all{numbers...};
        outline.path += command;
        for (size_t i = 0; i < all.size(); i += 2) outline.addPoint(all[i], all[i + 1]);
    }
};

auto createPen() {
    auto pen = owned(hb_draw_funcs_create(), hb_draw_funcs_destroy);
    hb_draw_funcs_set_move_to_func(pen.get(), Step<'M', float, float>::add, nullptr, nullptr);
    hb_draw_funcs_set_line_to_func(pen.get(), Step<'L', float, float>::add, nullptr, nullptr);
    hb_draw_funcs_set_quadratic_to_func(pen.get(), Step<'Q', float, float, float, float>::add, nullptr,
                                        nullptr);
    hb_draw_funcs_set_cubic_to_func(pen.get(), Step<'C', float, float, float, float, float, float>::add,
                                    nullptr, nullptr);
    hb_draw_funcs_set_close_path_func(pen.get(), Step<'Z'>::add, nullptr, nullptr);
    return pen;
}

Outline outlineOf(const char* language, const char* family, const char* utf8) {
    std::vector<FriBidiChar> text(std::strlen(utf8));
    text.resize(
        size_t(fribidi_charset_to_unicode(FRIBIDI_CHAR_SET_UTF8, utf8, int(text.size()), text.data())));
    const auto pen = createPen();
    Outline outline;
    int x = 0;
    for (const Run& run : runsOf(text, family)) {
        const auto buffer = owned(hb_buffer_create(), hb_buffer_destroy);
        hb_buffer_add_utf32(buffer.get(), text.data(), int(text.size()), unsigned(run.first), run.count);
        hb_buffer_set_direction(buffer.get(), run.rightToLeft ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
        hb_buffer_set_language(buffer.get(), hb_language_from_string(language, -1));
        hb_buffer_guess_segment_properties(buffer.get());
        hb_shape(run.font, buffer.get(), nullptr, 0);
        unsigned count = 0;
        const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(buffer.get(), &count);
        const hb_glyph_position_t* places = hb_buffer_get_glyph_positions(buffer.get(), &count);
        for (unsigned i = 0; i < count; x += places[i++].x_advance) {
            outline.originX = x + places[i].x_offset;
            outline.originY = places[i].y_offset;
            hb_font_draw_glyph(run.font, glyphs[i].codepoint, pen.get(), &outline);
        }
    }
    return outline;
}

}  // namespace

int main(int argc, char** argv) {
    if (argc > 1) FcConfigAppFontAddDir(nullptr, reinterpret_cast<const FcChar8*>(argv[1]));
    for (int i = 2; i + 2 < argc; i += 3) {
        const Outline outline = outlineOf(argv[i], argv[i + 1], argv[i + 2]);
        std::printf("%.1f %.1f %.1f %.1f %s\n", outline.left, outline.top, outline.right, outline.bottom,
                    outline.path.c_str());
    }
}
