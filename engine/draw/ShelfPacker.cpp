#include "engine/draw/ShelfPacker.h"

#include <algorithm>

namespace engine {

std::optional<int> ShelfPacker::take(Shelf& shelf, int wanted) {
    for (std::size_t i = 0; i < shelf.gaps.size(); ++i) {
        Gap& gap = shelf.gaps[i];
        if (gap.width < wanted) continue;
        const int x = gap.x;
        gap.x += wanted;
        gap.width -= wanted;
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

    const auto open = [&](int top, int room) -> std::optional<Spot> {
        if (room < wantedHeight) return std::nullopt;
        const int used = std::min(shelfHeight, room);
        shelves.push_back({top, used, {{wantedWidth, width - wantedWidth}}});
        if (width == wantedWidth) shelves.back().gaps.clear();
        return Spot{0, top};
    };

    for (Shelf& shelf : shelves)
        if (shelf.height == shelfHeight)
            if (const auto x = take(shelf, wantedWidth)) return Spot{*x, shelf.y};
    const int top = shelves.empty() ? 0 : shelves.back().y + shelves.back().height;
    if (const auto spot = open(top, height - top)) return spot;

    // No room for a new shelf: use the flattest shelf that fits; an empty one is cut to size.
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
    return Spot{*take(*best, wantedWidth), best->y};
}

void ShelfPacker::remove(Spot spot, int freedWidth) {
    const auto shelf = std::find_if(shelves.begin(), shelves.end(),
                                    [&](const Shelf& candidate) { return candidate.y == spot.y; });
    if (shelf == shelves.end()) return;
    auto& gaps = shelf->gaps;
    auto next = std::find_if(gaps.begin(), gaps.end(), [&](const Gap& gap) { return gap.x > spot.x; });
    next = gaps.insert(next, {spot.x, freedWidth});
    if (next + 1 != gaps.end() && next->x + next->width == (next + 1)->x) {
        next->width += (next + 1)->width;
        gaps.erase(next + 1);
    }
    if (next != gaps.begin() && (next - 1)->x + (next - 1)->width == next->x) {
        (next - 1)->width += next->width;
        gaps.erase(next);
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
