#include "engine/draw/ShelfPacker.h"

#include <algorithm>

namespace engine {

std::optional<int> ShelfPacker::takeGap(Shelf& shelf, int wantedWidth) {
    for (std::size_t i = 0; i < shelf.gaps.size(); ++i) {
        Gap& gap = shelf.gaps[i];
        if (gap.width < wantedWidth) continue;
        const int x = gap.x;
        gap.x += wantedWidth;
        gap.width -= wantedWidth;
        if (gap.width == 0) shelf.gaps.erase(shelf.gaps.begin() + static_cast<std::ptrdiff_t>(i));
        return x;
    }
    return std::nullopt;
}

std::optional<ShelfPacker::Spot> ShelfPacker::add(int wantedWidth, int wantedHeight) {
    if (wantedWidth <= 0 || wantedHeight <= 0 || wantedWidth > width) return std::nullopt;
    // Heights are rounded up, so that a shelf suits more rectangles.
    const int step = wantedHeight <= 64 ? 4 : wantedHeight <= 256 ? 16 : 32;
    const int shelfHeight = (wantedHeight + step - 1) / step * step;

    const auto openShelf = [&](int top, int room) -> std::optional<Spot> {
        if (room < wantedHeight) return std::nullopt;
        const int used = std::min(shelfHeight, room);
        shelves.push_back({top, used, {{wantedWidth, width - wantedWidth}}});
        if (width == wantedWidth) shelves.back().gaps.clear();
        return Spot{0, top};
    };

    for (Shelf& shelf : shelves)
        if (shelf.height == shelfHeight)
            if (const auto x = takeGap(shelf, wantedWidth)) return Spot{*x, shelf.y};
    const int top = shelves.empty() ? 0 : shelves.back().y + shelves.back().height;
    if (const auto spot = openShelf(top, height - top)) return spot;

    // No room for a new shelf: use the least high one with enough room. If it is empty, split off the height
    // that isn't needed.
    Shelf* best = nullptr;
    for (Shelf& shelf : shelves) {
        if (shelf.height < wantedHeight || (best && best->height <= shelf.height)) continue;
        if (std::any_of(shelf.gaps.begin(), shelf.gaps.end(),
                        [&](const Gap& gap) { return gap.width >= wantedWidth; }))
            best = &shelf;
    }
    if (!best) return std::nullopt;
    if (best->isFree(width) && best->height > shelfHeight) {
        const Shelf rest{best->y + shelfHeight, best->height - shelfHeight, {{0, width}}};
        best->height = shelfHeight;
        const auto at = shelves.insert(shelves.begin() + (best - shelves.data()) + 1, rest);
        best = &*(at - 1);
    }
    return Spot{*takeGap(*best, wantedWidth), best->y};
}

void ShelfPacker::remove(Spot spot, int freedWidth) {
    const auto shelf = std::find_if(shelves.begin(), shelves.end(),
                                    [&](const Shelf& candidate) { return candidate.y == spot.y; });
    if (shelf == shelves.end()) return;
    auto& gaps = shelf->gaps;
    auto freed = std::find_if(gaps.begin(), gaps.end(), [&](const Gap& gap) { return gap.x > spot.x; });
    freed = gaps.insert(freed, {spot.x, freedWidth});
    if (freed + 1 != gaps.end() && freed->x + freed->width == (freed + 1)->x) {
        freed->width += (freed + 1)->width;
        gaps.erase(freed + 1);
    }
    if (freed != gaps.begin() && (freed - 1)->x + (freed - 1)->width == freed->x) {
        (freed - 1)->width += freed->width;
        gaps.erase(freed);
    }

    // Merges free neighbouring shelves; a free shelf at the bottom is removed.
    for (std::size_t i = 0; i + 1 < shelves.size();) {
        if (shelves[i].isFree(width) && shelves[i + 1].isFree(width)) {
            shelves[i].height += shelves[i + 1].height;
            shelves.erase(shelves.begin() + static_cast<std::ptrdiff_t>(i) + 1);
        } else {
            ++i;
        }
    }
    if (!shelves.empty() && shelves.back().isFree(width)) shelves.pop_back();
}

}  // namespace engine
