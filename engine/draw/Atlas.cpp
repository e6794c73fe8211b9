#include "engine/draw/Atlas.h"

#include <algorithm>
#include <cstring>
#include <vector>

#include "engine/platform/Graphics.h"

namespace engine::Atlas {

namespace {

// Limits in pixels. Larger pictures get their own textures, because they would fill page after page, and a
// page is freed only with the last picture on it.
constexpr int longestSide = 1024, largestArea = 256 * 256;
// Number of pages that are kept even when empty. With a software renderer textures are on the heap, which
// would grow each time a page is freed and allocated again, because of fragmentation.
constexpr std::size_t keptPages = 3;
constexpr int whiteSide = 4;
constexpr int borderWidth = 2;  // pixels on each side; one is left in the half-size copy (mipmap) of the page

// Rounds up, so that sizes and positions stay even.
int withBorder(int side) {
    return (side + 2 * borderWidth + 1) / 2 * 2;
}

struct Page {
    unsigned texture;
    ShelfPacker packer{pageSize, pageSize};
    int pictures = 0;
};

struct Pages {
    std::vector<Page> list;
    unsigned context = 0;
};

// Pages of a lost context no longer exist. The list is never destroyed, because textures in static caches use
// it at exit.
std::vector<Page>& pages() {
    static Pages& all = *new Pages;
    if (all.context != Graphics::context()) {
        all.list.clear();
        all.context = Graphics::context();
    }
    return all.list;
}

Page& newPage() {
    Page& page = pages().emplace_back(Page{Graphics::makeTexture(pageSize, pageSize)});
    page.packer.add(whiteSide, whiteSide);
    const std::vector<std::uint8_t> white(whiteSide * whiteSide * 4, 255);
    Graphics::writeTexture(page.texture, 0, 0, whiteSide, whiteSide, white.data());
    return page;
}

// Creating a page can take longer than a frame, so the permanent ones are all created with the first, while
// the game loads.
void makeFirstPages() {
    while (pages().size() < keptPages) newPage();
}

}  // namespace

bool fits(int width, int height) {
    return width <= longestSide && height <= longestSide && width * height <= largestArea;
}

Place add(int width, int height, const std::uint8_t* pixels, Border edges) {
    const auto place = [&](Page& page) -> Place {
        const auto spot = page.packer.add(withBorder(width), withBorder(height));
        if (!spot) return {};
        ++page.pictures;
        return {page.texture, {spot->x + borderWidth, spot->y + borderWidth}, width, height};
    };
    if (pages().empty()) makeFirstPages();
    Place found;
    for (Page& page : pages())
        if ((found = place(page)).texture) break;
    if (!found.texture) found = place(newPage());
    write(found, pixels, edges);
    return found;
}

void write(const Place& place, const std::uint8_t* pixels, Border edges) {
    const int width = withBorder(place.width), height = withBorder(place.height);
    static std::vector<std::uint8_t> borderedPixels;
    borderedPixels.assign(static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4, 0);
    for (int y = 0; y < height; ++y) {
        const int from = std::clamp(y - borderWidth, 0, place.height - 1);
        if (edges == Border::transparent && from != y - borderWidth) continue;
        const std::uint8_t* source = pixels + static_cast<std::ptrdiff_t>(from) * place.width * 4;
        std::uint8_t* row = borderedPixels.data() + static_cast<std::ptrdiff_t>(y) * width * 4;
        std::memcpy(row + borderWidth * 4, source, static_cast<std::size_t>(place.width) * 4);
        if (edges == Border::transparent) continue;
        for (int x = 0; x < borderWidth; ++x) std::memcpy(row + x * 4, source, 4);
        for (int x = borderWidth + place.width; x < width; ++x)
            std::memcpy(row + x * 4, source + (place.width - 1) * 4, 4);
    }
    Graphics::writeTexture(place.texture, place.spot.x - borderWidth, place.spot.y - borderWidth, width,
                           height, borderedPixels.data());
}

void remove(const Place& place) {
    auto& all = pages();
    const auto page = std::find_if(all.begin(), all.end(),
                                   [&](const Page& candidate) { return candidate.texture == place.texture; });
    if (page == all.end()) return;
    page->packer.remove({place.spot.x - borderWidth, place.spot.y - borderWidth}, withBorder(place.width));
    if (--page->pictures > 0 || all.size() <= keptPages) return;
    Graphics::freeTexture(page->texture);
    all.erase(page);
}

bool isPage(unsigned texture) {
    const auto& all = pages();
    return std::any_of(all.begin(), all.end(), [&](const Page& page) { return page.texture == texture; });
}

unsigned anyPage() {
    if (pages().empty()) makeFirstPages();
    return pages().front().texture;
}

}  // namespace engine::Atlas
