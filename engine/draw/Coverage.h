// Stores which parts of a picture are transparent or opaque, in cells of 16 x 16 pixels. Drawing skips
// transparent cells, and everything behind opaque ones. Calculated before the picture is uploaded, but not
// for small pictures.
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

    // Replaces the content of `bands` with horizontal bands, from the top down, that contain everything
    // visible in the part `pixels` of the picture; none when unknown. Both are in pixels from the picture's
    // top left.
    void findShown(const Rect& pixels, std::vector<Rect>& bands) const;
    // Whether this part is fully opaque. False when unknown.
    bool isSolid(const Rect& pixels) const;
    // A large opaque rectangle around the centre of this part. Empty when none is known.
    Rect findSolid(const Rect& pixels) const;

private:
    enum Cell : std::uint8_t { empty, part, solid };
    struct Range {
        int first, end;
        bool operator==(const Range&) const = default;
    };
    struct Shown {
        // The cells on both sides of the widest transparent gap. Without a wide enough gap, all are in
        // `left`.
        Range left, right;
        bool operator==(const Shown&) const = default;
    };
    Shown shownIn(int row, Range across) const;
    bool isSolid(Range across, Range down) const;
    static Range cellsOf(float from, float to, int count);
    Cell cell(int column, int row) const { return cells[static_cast<std::size_t>(row * columns + column)]; }

    int columns = 0, rows = 0;
    std::vector<Cell> cells;  // row by row from the top
};

}  // namespace engine
