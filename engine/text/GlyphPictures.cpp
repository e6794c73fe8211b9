#include "engine/text/GlyphPictures.h"

#include FT_GLYPH_H
#include FT_OUTLINE_H
#include FT_STROKER_H

#include <algorithm>
#include <cmath>
#include <unordered_map>
#include <vector>

#include "engine/draw/PictureCache.h"
#include "engine/files/Image.h"

namespace engine {

namespace {

constexpr int sixtyFourthsPerStep = 16;  // GlyphLook counts in quarter pixels, FreeType in 1/64 pixel
// Cache limit for glyphs that no label shows: a quarter of an atlas page.
constexpr float maxUnusedPixels = 1 << 20;

struct Key {
    const FontFace* face;
    std::uint32_t glyph;
    GlyphLook look;
    bool operator==(const Key&) const = default;
};
struct Hash {
    std::size_t operator()(const Key& key) const {
        const std::uint64_t look = key.look.size | key.look.outline << 16 |
                                   static_cast<std::uint64_t>(key.look.blur) << 24 |
                                   static_cast<std::uint64_t>(key.look.thick) << 32;
        std::uint64_t mixed = (reinterpret_cast<std::uintptr_t>(key.face) >> 4) ^ look << 24 ^ key.glyph;
        mixed *= 0x9e3779b97f4a7c15ull;
        return static_cast<std::size_t>(mixed ^ mixed >> 32);
    }
};
struct Entry {
    GlyphPicture picture;
    std::uint64_t lastUse = 0;
};
using Cache = std::unordered_map<Key, Entry, Hash>;

Cache& cache() {
    static Cache pictures;
    return pictures;
}

// The alpha values of a glyph. `left` and `top` are pixels from the glyph's origin, with y up.
struct Mask {
    int left = 0, top = 0, width = 0, height = 0;
    std::vector<std::uint8_t> values;
};

// Two box blurs approximate a soft shadow well enough.
void blur(Mask& mask, int radius) {
    const int margin = radius * 2;
    Mask wide{mask.left - margin, mask.top + margin, mask.width + 2 * margin, mask.height + 2 * margin, {}};
    wide.values.assign(static_cast<std::size_t>(wide.width) * static_cast<std::size_t>(wide.height), 0);
    for (int y = 0; y < mask.height; ++y)
        std::copy_n(mask.values.begin() + y * mask.width, mask.width,
                    wide.values.begin() + (y + margin) * wide.width + margin);
    const auto pass = [radius](std::uint8_t* first, int count, int step) {
        static std::vector<int> sums;
        sums.assign(static_cast<std::size_t>(count) + 1, 0);
        for (int i = 0; i < count; ++i)
            sums[static_cast<std::size_t>(i) + 1] = sums[static_cast<std::size_t>(i)] + first[i * step];
        for (int i = 0; i < count; ++i) {
            const int from = std::max(0, i - radius), to = std::min(count, i + radius + 1);
            first[i * step] = static_cast<std::uint8_t>(
                (sums[static_cast<std::size_t>(to)] - sums[static_cast<std::size_t>(from)]) /
                (2 * radius + 1));
        }
    };
    for (int time = 0; time < 2; ++time) {
        for (int y = 0; y < wide.height; ++y) pass(wide.values.data() + y * wide.width, wide.width, 1);
        for (int x = 0; x < wide.width; ++x) pass(wide.values.data() + x, wide.height, wide.width);
    }
    mask = std::move(wide);
}

Mask rasterize(const FontFace& face, std::uint32_t glyph, GlyphLook look) {
    const FT_Face drawer = face.drawer();
    Mask mask;
    if (FT_Set_Char_Size(drawer, 0, look.size * sixtyFourthsPerStep, 72, 72) != 0 ||
        FT_Load_Glyph(drawer, glyph, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) != 0 ||
        drawer->glyph->format != FT_GLYPH_FORMAT_OUTLINE)
        return mask;
    if (look.thick) FT_Outline_Embolden(&drawer->glyph->outline, look.size * sixtyFourthsPerStep / 24);

    FT_Glyph drawn = nullptr;
    if (FT_Get_Glyph(drawer->glyph, &drawn) != 0) return mask;
    if (look.outline > 0) {
        FT_Stroker stroker = nullptr;
        if (FT_Stroker_New(drawn->library, &stroker) == 0) {
            FT_Stroker_Set(stroker, look.outline * sixtyFourthsPerStep, FT_STROKER_LINECAP_ROUND,
                           FT_STROKER_LINEJOIN_ROUND, 0);
            FT_Glyph_StrokeBorder(&drawn, stroker, false, true);
            FT_Stroker_Done(stroker);
        }
    }
    if (FT_Glyph_To_Bitmap(&drawn, FT_RENDER_MODE_NORMAL, nullptr, true) == 0) {
        const auto* picture = reinterpret_cast<FT_BitmapGlyph>(drawn);
        const FT_Bitmap& bitmap = picture->bitmap;
        mask = {
            picture->left, picture->top, static_cast<int>(bitmap.width), static_cast<int>(bitmap.rows), {}};
        for (int y = 0; y < mask.height; ++y) {
            const std::uint8_t* row = bitmap.buffer + y * bitmap.pitch;
            mask.values.insert(mask.values.end(), row, row + mask.width);
        }
    }
    FT_Done_Glyph(drawn);
    return mask;
}

GlyphPicture draw(const Key& key) {
    Mask mask = rasterize(*key.face, key.glyph, key.look);
    if (mask.values.empty()) return {};
    if (key.look.blur > 0) blur(mask, std::max(1, key.look.blur / 8));
    // A transparent border gives smooth edges when the glyph is scaled or rotated.
    auto image = std::make_shared<Image>(mask.width + 2, mask.height + 2);
    for (int y = 0; y < mask.height; ++y)
        for (int x = 0; x < mask.width; ++x) {
            std::uint8_t* pixel = image->pixel(x + 1, y + 1);
            pixel[0] = pixel[1] = pixel[2] = 255;
            pixel[3] = mask.values[static_cast<std::size_t>(x + y * mask.width)];
        }
    return {Texture::fromImage(image),
            {static_cast<float>(mask.left - 1), static_cast<float>(mask.top - mask.height - 1)}};
}

}  // namespace

const GlyphPicture& GlyphPictures::get(const FontFace& face, std::uint32_t glyph, GlyphLook look) {
    const Key key{&face, glyph, look};
    auto found = cache().find(key);
    if (found == cache().end()) found = cache().emplace(key, Entry{draw(key)}).first;
    found->second.lastUse = nextPictureUse();
    return found->second.picture;
}

void GlyphPictures::dropUnused() {
    limitUnusedPictures(cache(), maxUnusedPixels,
                        [](const Entry& entry) { return entry.picture.texture.get(); });
}

}  // namespace engine
