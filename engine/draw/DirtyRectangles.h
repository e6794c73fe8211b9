// Finds the dirty rectangles of a frame: compares hashes of everything drawn in each coarse cell (quads,
// textures and shaders) with those of the previous frame.
#pragma once

#include <cstdint>
#include <span>
#include <vector>

#include "engine/platform/Graphics.h"

namespace engine {

class DirtyRectangles {
public:
    // Returns false when so much has changed since the last frame that a full repaint is cheaper.
    bool find(Size size, std::span<const Graphics::Vertex> quads, std::span<const Graphics::Run> runs);
    // The rectangles of both lists together cover the whole window, in points from its lower left.
    const std::vector<Rect>& changed() const { return changedParts; }
    const std::vector<Rect>& unchanged() const { return unchangedParts; }

private:
    using Hashes = std::vector<std::uint64_t>;  // one for each cell
    enum Cell : std::uint8_t { unchangedCell, changedCell, gatheredCell };

    void addToCells(const Graphics::Vertex* quad, const Rect& seen, std::uint64_t hash);
    void gather(Cell kind, std::vector<Rect>& parts);

    int columns = 0, rows = 0;
    float cellSize = 0;
    unsigned keptPicture = 0;
    Hashes current, previous;
    Hashes kept;  // of the picture that Graphics retains; may be older than `previous`
    std::vector<Cell> cells;
    std::vector<Rect> changedParts, unchangedParts;
};

}  // namespace engine
