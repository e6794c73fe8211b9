// Which parts of a picture show anything, in coarse cells: drawing leaves out the empty ones, and what lies behind solid ones
// needn't be drawn at all. Made when the picture goes to the card; small pictures have none.
#pragma once

#include <cstdint>
#include <vector>

#include "engine/core/Geometry.h"

namespace engine {

class Coverage {
public:
    Coverage() = default;
    Coverage(const std::uint8_t* rgba, int width, int height);
    bool isKnown() const { return !cells.empty(); }

    // Bands from the top down that together hold all that this part of the picture shows, in pixels from its top left. Writes
    // over what the list held.
    void findShown(const Rect& pixels, std::vector<Rect>& bands) const;
    // Whether nothing can be seen through this part. False where nobody knows.
    bool isSolid(const Rect& pixels) const;
    // A large part of this part through which nothing can be seen, around its middle. Empty where nobody knows one.
    Rect findSolid(const Rect& pixels) const;

private:
    enum Cell : std::uint8_t { empty, part, solid };
    struct Range {
        int first, end;
        bool operator==(const Range&) const = default;
    };
    struct Shown {
        Range left, right;  // of the widest gap, as in a frame; without one all is left
        bool operator==(const Shown&) const = default;
    };
    Shown shownIn(int row, Range across) const;
    bool isSolid(Range across, Range down) const;
    static Range cellsOf(float from, float to, int count);
    Cell cell(int column, int row) const { return cells[static_cast<std::size_t>(row * columns + column)]; }

    int columns = 0, rows = 0;
    std::vector<Cell> cells;  // row after row
};

}  // namespace engine
