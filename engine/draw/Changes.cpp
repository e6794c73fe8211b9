#include "engine/draw/Changes.h"

#include <algorithm>
#include <bit>
#include <cmath>
#include <cstring>

namespace engine {

namespace {

constexpr float cellsAcross = 16;
constexpr double mostChanged = 0.7;  // of all cells; above it the copy to the window costs more than it saves

// A number that changes with every bit of both.
std::uint64_t mixed(std::uint64_t number, std::uint64_t with) {
    number = (number ^ with) * 0x9e37'79b9'7f4a'7c15;
    return number ^ number >> 29;
}

}  // namespace

bool Changes::find(Size size, std::span<const Graphics::Vertex> quads, std::span<const Graphics::Run> runs) {
    cellSize = std::ceil(size.width / cellsAcross);
    columns = static_cast<int>(std::ceil(size.width / cellSize));
    rows = static_cast<int>(std::ceil(size.height / cellSize));
    present.assign(static_cast<std::size_t>(columns * rows), 0);
    for (const Graphics::Run& run : runs) {
        std::uint64_t looks = mixed(mixed(std::bit_cast<std::uint64_t>(size), run.texture), run.program);
        looks = mixed(looks, Graphics::timesWritten(run.texture) * 2 + run.reduced);
        if (run.clipped) {
            const auto [x, y, width, height] = run.clip;
            for (const int edge : {x, y, width, height}) looks = mixed(looks, static_cast<unsigned>(edge));
        }
        for (std::uint32_t i = 0; i < run.quads; ++i) enter(&quads[(run.firstQuad + i) * 4], looks);
    }

    const auto isNew = [&](const Numbers& old, std::size_t cell) {
        return old.size() != present.size() || old[cell] != present[cell];
    };
    std::size_t news = 0;
    for (std::size_t cell = 0; cell < present.size(); ++cell) news += isNew(previous, cell);
    previous = present;
    if (static_cast<double>(news) > mostChanged * static_cast<double>(present.size())) return false;

    if (const unsigned picture = Graphics::keptPicture(size); picture != keptPicture) {
        keptPicture = picture;
        kept.clear();
    }
    cells.resize(present.size());
    for (std::size_t cell = 0; cell < present.size(); ++cell)
        cells[cell] = isNew(kept, cell) ? changedCell : unchangedCell;
    kept = present;
    gather(changedCell, changedParts);
    gather(unchangedCell, unchangedParts);
    return true;
}

void Changes::enter(const Graphics::Vertex* quad, std::uint64_t run) {
    std::uint64_t words[sizeof(Graphics::Vertex) * 4 / sizeof(std::uint64_t)];
    std::memcpy(words, quad, sizeof words);
    for (const std::uint64_t word : words) run = mixed(run, word);
    const auto [left, right] =
        std::minmax({quad[0].place.x, quad[1].place.x, quad[2].place.x, quad[3].place.x});
    const auto [low, high] =
        std::minmax({quad[0].place.y, quad[1].place.y, quad[2].place.y, quad[3].place.y});
    const auto cellAt = [&](float place, int count) {
        return static_cast<int>(std::clamp(place / cellSize, 0.f, static_cast<float>(count - 1)));
    };
    const int lastRow = cellAt(high, rows), lastColumn = cellAt(right, columns);
    for (int row = cellAt(low, rows); row <= lastRow; ++row)
        for (int column = cellAt(left, columns); column <= lastColumn; ++column) {
            std::uint64_t& cell = present[static_cast<std::size_t>(row * columns + column)];
            cell = mixed(cell, run);
        }
}

// Rectangles that are as wide as they can be, then as high.
void Changes::gather(Cell kind, std::vector<Rect>& parts) {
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
