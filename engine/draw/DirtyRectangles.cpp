#include "engine/draw/DirtyRectangles.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstring>

namespace engine {

namespace {

constexpr float cellsAcross = 16;
constexpr double maxChanged = 0.4;  // share of all cells; above it a full repaint is cheaper
constexpr int clipRounding = 2;     // points; clips are rounded to window pixels, which may be larger

std::uint64_t combined(std::uint64_t hash, std::uint64_t other) {
    hash = (hash ^ other) * 0x9e37'79b9'7f4a'7c15;
    return hash ^ hash >> 29;
}

// Whether a rotated quad misses a cell of its bounding box: all corners of the cell lie beyond one side of
// the quad.
bool misses(const Graphics::Vertex* quad, const Rect& cell) {
    constexpr float rounding = 0.01f;  // share of the quad's side
    const Vec2 origin = quad[0].place, across = quad[1].place - origin, up = quad[2].place - origin;
    const float area = across.x * up.y - across.y * up.x;
    int left = 0, right = 0, low = 0, high = 0;
    for (const Vec2 corner :
         {cell.origin(), Vec2{cell.right(), cell.y}, {cell.x, cell.top()}, {cell.right(), cell.top()}}) {
        const Vec2 way = corner - origin;
        const float alongAcross = (way.x * up.y - way.y * up.x) / area;
        const float alongUp = (across.x * way.y - across.y * way.x) / area;
        left += alongAcross < -rounding;
        right += alongAcross > 1 + rounding;
        low += alongUp < -rounding;
        high += alongUp > 1 + rounding;
    }
    return std::max({left, right, low, high}) == 4;
}

}  // namespace

bool DirtyRectangles::find(Size size, std::span<const Graphics::Vertex> quads,
                           std::span<const Graphics::Run> runs) {
    cellSize = std::ceil(size.width / cellsAcross);
    columns = static_cast<int>(std::ceil(size.width / cellSize));
    rows = static_cast<int>(std::ceil(size.height / cellSize));
    current.assign(static_cast<std::size_t>(columns * rows), 0);
    for (const Graphics::Run& run : runs) {
        std::uint64_t hash = combined(combined(std::bit_cast<std::uint64_t>(size), run.texture), run.program);
        hash = combined(hash, Graphics::timesWritten(run.texture) * 2 + run.reduced);
        const auto [x, y, width, height] = run.clip;
        for (const int edge : {x, y, width, height}) hash = combined(hash, static_cast<unsigned>(edge));
        const auto inPoints = [](int length) { return static_cast<float>(length); };
        const Rect seen = run.clipped
                              ? Rect{inPoints(x - clipRounding), inPoints(y - clipRounding),
                                     inPoints(width + 2 * clipRounding), inPoints(height + 2 * clipRounding)}
                              : Rect::of(size);
        for (std::uint32_t i = 0; i < run.quads; ++i) addToCells(&quads[(run.firstQuad + i) * 4], seen, hash);
    }

    const auto isChanged = [&](const Hashes& old, std::size_t cell) {
        return old.size() != current.size() || old[cell] != current[cell];
    };
    std::size_t changedCount = 0;
    for (std::size_t cell = 0; cell < current.size(); ++cell) changedCount += isChanged(previous, cell);
    previous = current;
    if (static_cast<double>(changedCount) > maxChanged * static_cast<double>(current.size())) return false;

    if (const unsigned picture = Graphics::keptPicture(size); picture != keptPicture) {
        keptPicture = picture;
        kept.clear();
    }
    cells.resize(current.size());
    for (std::size_t cell = 0; cell < current.size(); ++cell)
        cells[cell] = isChanged(kept, cell) ? changedCell : unchangedCell;
    kept = current;
    gather(changedCell, changedParts);
    gather(unchangedCell, unchangedParts);
    return true;
}

void DirtyRectangles::addToCells(const Graphics::Vertex* quad, const Rect& seen, std::uint64_t hash) {
    std::uint64_t words[sizeof(Graphics::Vertex) * 4 / sizeof(std::uint64_t)];
    std::memcpy(words, quad, sizeof words);
    for (const std::uint64_t word : words) hash = combined(hash, word);
    const auto [left, right] =
        std::minmax({quad[0].place.x, quad[1].place.x, quad[2].place.x, quad[3].place.x});
    const auto [low, high] =
        std::minmax({quad[0].place.y, quad[1].place.y, quad[2].place.y, quad[3].place.y});
    const auto cellAt = [&](float place, int count) {
        return static_cast<int>(std::clamp(place / cellSize, 0.f, static_cast<float>(count - 1)));
    };
    const bool isTurned = quad[0].place.y != quad[1].place.y;
    const int lastRow = cellAt(std::min(high, seen.top()), rows);
    const int lastColumn = cellAt(std::min(right, seen.right()), columns);
    for (int row = cellAt(std::max(low, seen.y), rows); row <= lastRow; ++row)
        for (int column = cellAt(std::max(left, seen.x), columns); column <= lastColumn; ++column) {
            const Vec2 corner{static_cast<float>(column) * cellSize, static_cast<float>(row) * cellSize};
            if (isTurned && misses(quad, {corner.x, corner.y, cellSize, cellSize})) continue;
            std::uint64_t& cell = current[static_cast<std::size_t>(row * columns + column)];
            cell = combined(cell, hash);
        }
}

// Merges cells into rectangles, first as wide and then as high as possible.
void DirtyRectangles::gather(Cell kind, std::vector<Rect>& parts) {
    parts.clear();
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            const auto line = [&](int y) { return cells.begin() + y * columns; };
            const auto isOther = [&](Cell cell) { return cell != kind; };
            const int end =
                static_cast<int>(std::find_if(line(row) + column, line(row + 1), isOther) - line(row));
            if (end == column) continue;
            int top = row;
            for (; top < rows && std::none_of(line(top) + column, line(top) + end, isOther); ++top)
                std::fill(line(top) + column, line(top) + end, gatheredCell);
            const auto length = [&](int count) { return static_cast<float>(count) * cellSize; };
            parts.push_back({length(column), length(row), length(end - column), length(top - row)});
        }
    }
}

}  // namespace engine
