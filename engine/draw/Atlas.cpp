#include "engine/draw/Atlas.h"

#include <algorithm>
#include <cstring>
#include <vector>

#include "engine/platform/Graphics.h"

namespace engine::Atlas {

namespace {

constexpr int longestSide = 1024, largestArea = 512 * 512;
constexpr int whiteSide = 4;

struct Page {
    unsigned texture;
    ShelfPacker packer{pageSize, pageSize};
    int pictures = 0;
};

struct Pages {
    std::vector<Page> list;
    unsigned context = 0;
};

// Pages of an earlier context are gone with it.
std::vector<Page>& pages() {
    static Pages all;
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

}  // namespace

bool takes(int width, int height) {
    return width <= longestSide && height <= longestSide && width * height <= largestArea;
}

Place add(int width, int height, const std::uint8_t* pixels, Border border) {
    const auto place = [&](Page& page) -> Place {
        const auto spot = page.packer.add(width + 2, height + 2);
        if (!spot) return {};
        ++page.pictures;
        return {page.texture, {spot->x + 1, spot->y + 1}, width, height};
    };
    Place found;
    for (Page& page : pages())
        if ((found = place(page)).texture) break;
    if (!found.texture) found = place(newPage());
    write(found, pixels, border);
    return found;
}

void write(const Place& place, const std::uint8_t* pixels, Border border) {
    const int width = place.width + 2, height = place.height + 2;
    static std::vector<std::uint8_t> framed;
    framed.assign(static_cast<std::size_t>(width) * height * 4, 0);
    const auto row = [&](int y) { return framed.data() + static_cast<std::size_t>(y) * width * 4; };
    for (int y = 0; y < place.height; ++y) {
        const std::uint8_t* from = pixels + static_cast<std::size_t>(y) * place.width * 4;
        std::memcpy(row(y + 1) + 4, from, static_cast<std::size_t>(place.width) * 4);
        if (border == Border::transparent) continue;
        std::memcpy(row(y + 1), from, 4);
        std::memcpy(row(y + 1) + (width - 1) * 4, from + (place.width - 1) * 4, 4);
    }
    if (border == Border::edge) {
        std::memcpy(row(0), row(1), static_cast<std::size_t>(width) * 4);
        std::memcpy(row(height - 1), row(height - 2), static_cast<std::size_t>(width) * 4);
    }
    Graphics::writeTexture(place.texture, place.spot.x - 1, place.spot.y - 1, width, height, framed.data());
}

void remove(const Place& place) {
    auto& all = pages();
    const auto page = std::find_if(all.begin(), all.end(),
                                   [&](const Page& candidate) { return candidate.texture == place.texture; });
    if (page == all.end()) return;
    page->packer.remove({place.spot.x - 1, place.spot.y - 1}, place.width + 2);
    if (--page->pictures > 0 || all.size() == 1) return;
    Graphics::freeTexture(page->texture);
    all.erase(page);
}

bool isPage(unsigned texture) {
    const auto& all = pages();
    return std::any_of(all.begin(), all.end(), [&](const Page& page) { return page.texture == texture; });
}

unsigned anyPage() {
    return pages().empty() ? newPage().texture : pages().front().texture;
}

}  // namespace engine::Atlas
