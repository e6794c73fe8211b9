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
    // False when so much has changed that a full repaint is cheaper.
    bool find(Size size, std::span<const Graphics::Vertex> quads, std::span<const Graphics::Run> runs);
    // Together they cover the whole picture.
    const std::vector<Rect>& changed() const { return changedParts; }
    const std::vector<Rect>& unchanged() const { return unchangedParts; }

private:
    using Numbers = std::vector<std::uint64_t>;  // a hash for each cell
    enum Cell : std::uint8_t { unchangedCell, changedCell, gatheredCell };

    void enter(const Graphics::Vertex* quad, const Rect& seen, std::uint64_t run);
    void gather(Cell kind, std::vector<Rect>& parts);

    int columns = 0, rows = 0;
    float cellSize = 0;
    unsigned keptPicture = 0;
    Numbers present, previous, kept;  // `kept`: of the retained picture, which may be older
    std::vector<Cell> cells;
    std::vector<Rect> changedParts, unchangedParts;
};

}  // namespace engine
