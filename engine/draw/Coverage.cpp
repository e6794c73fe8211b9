#include "engine/draw/Coverage.h"

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

constexpr int cellSize = 16;       // pixels
constexpr int minLongerSide = 64;  // pixels; smaller pictures aren't worth the effort
constexpr int bleeding = 2;        // pixels around a cell that texture filtering mixes in
constexpr int smallestGap = 4;     // cells; narrower gaps aren't worth another band

}  // namespace

Coverage::Coverage(const std::uint8_t* rgba, int width, int height) {
    if (std::max(width, height) < minLongerSide) return;
    columns = (width + cellSize - 1) / cellSize;
    rows = (height + cellSize - 1) / cellSize;
    cells.reserve(static_cast<std::size_t>(columns * rows));
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            const int left = std::max(0, column * cellSize - bleeding);
            const int right = std::min(width, (column + 1) * cellSize + bleeding);
            const int low = std::min(height, (row + 1) * cellSize + bleeding);
            unsigned inAll = 255, inAny = 0;  // all alphas combined with AND and with OR
            for (int y = std::max(0, row * cellSize - bleeding); y < low; ++y) {
                const std::uint8_t* alphas = rgba + static_cast<std::ptrdiff_t>(y) * width * 4 + 3;
                for (int x = left; x < right; ++x) inAll &= alphas[x * 4], inAny |= alphas[x * 4];
                if (inAny != 0 && inAll != 255) break;
            }
            cells.push_back(inAny == 0 ? empty : inAll == 255 ? solid : part);
        }
    }
}

Coverage::Range Coverage::cellsOf(float from, float to, int count) {
    return {std::clamp(static_cast<int>(from) / cellSize, 0, count),
            std::clamp(static_cast<int>(std::ceil(to / cellSize)), 0, count)};
}

void Coverage::findShown(const Rect& pixels, std::vector<Rect>& bands) const {
    bands.clear();
    const Range across = cellsOf(pixels.x, pixels.right(), columns),
                down = cellsOf(pixels.y, pixels.top(), rows);
    const auto edge = [](int at) { return static_cast<float>(at * cellSize); };
    for (int row = down.first; row < down.end;) {
        const Shown shown = shownIn(row, across);
        const int first = row++;
        while (row < down.end && shownIn(row, across) == shown) ++row;
        for (const Range part : {shown.left, shown.right}) {
            const Rect band =
                Rect{edge(part.first), edge(first), edge(part.end - part.first), edge(row - first)}.clippedTo(
                    pixels);
            if (band.width > 0 && band.height > 0) bands.push_back(band);
        }
    }
}

Coverage::Shown Coverage::shownIn(int row, Range across) const {
    const auto skip = [&](int column, bool isEmpty) {
        while (column < across.end && (cell(column, row) == empty) == isEmpty) ++column;
        return column;
    };
    const int first = skip(across.first, true);
    Range gap{first, first};
    int end = first;
    for (int column = first; column < across.end;) {
        end = skip(column, false);
        column = skip(end, true);
        if (column < across.end && column - end > gap.end - gap.first) gap = {end, column};
    }
    if (gap.end - gap.first < smallestGap) return {{first, end}, {}};
    return {{first, gap.first}, {gap.end, end}};
}

bool Coverage::isSolid(Range across, Range down) const {
    for (int row = down.first; row < down.end; ++row)
        for (int column = across.first; column < across.end; ++column)
            if (cell(column, row) != solid) return false;
    return across.first < across.end && down.first < down.end;
}

bool Coverage::isSolid(const Rect& pixels) const {
    return isKnown() &&
           isSolid(cellsOf(pixels.x, pixels.right(), columns), cellsOf(pixels.y, pixels.top(), rows));
}

// Grows evenly from the centre to all sides, so that rounded corners cost little area.
Rect Coverage::findSolid(const Rect& pixels) const {
    if (!isKnown()) return {};
    const Range across = cellsOf(pixels.x, pixels.right(), columns),
                down = cellsOf(pixels.y, pixels.top(), rows);
    if (across.first >= across.end || down.first >= down.end) return {};
    const int column = (across.first + across.end) / 2, row = (down.first + down.end) / 2;
    Range solidColumns{column, column + 1}, solidRows{row, row + 1};
    if (!isSolid(solidColumns, solidRows)) return {};
    for (bool grows = true; grows;) {
        grows = false;
        const auto grow = [&](int& edge, int by, bool hasRoom, Range newColumns, Range newRows) {
            if (!hasRoom || !isSolid(newColumns, newRows)) return;
            edge += by;
            grows = true;
        };
        grow(solidColumns.first, -1, solidColumns.first > across.first,
             {solidColumns.first - 1, solidColumns.first}, solidRows);
        grow(solidColumns.end, 1, solidColumns.end < across.end, {solidColumns.end, solidColumns.end + 1},
             solidRows);
        grow(solidRows.first, -1, solidRows.first > down.first, solidColumns,
             {solidRows.first - 1, solidRows.first});
        grow(solidRows.end, 1, solidRows.end < down.end, solidColumns, {solidRows.end, solidRows.end + 1});
    }
    const auto edge = [](int at) { return static_cast<float>(at * cellSize); };
    return Rect{edge(solidColumns.first), edge(solidRows.first), edge(solidColumns.end - solidColumns.first),
                edge(solidRows.end - solidRows.first)}
        .clippedTo(pixels);
}

}  // namespace engine
