// Finds in coarse cells where a picture differs from the one before it, so that only this is painted anew. What decides is
// what is drawn there: quads, their looks, and the pictures on the card.
#pragma once

#include <cstdint>
#include <span>
#include <vector>

#include "engine/platform/Graphics.h"

namespace engine {

class Changes {
public:
    // False when so much has changed that painting all of it anew costs less.
    bool find(Size size, std::span<const Graphics::Vertex> quads, std::span<const Graphics::Run> runs);
    // Both together fill the picture.
    const std::vector<Rect>& changed() const { return changedParts; }
    const std::vector<Rect>& unchanged() const { return unchangedParts; }

private:
    using Numbers = std::vector<std::uint64_t>;  // of each cell: what is drawn there
    enum Cell : std::uint8_t { unchangedCell, changedCell, gatheredCell };

    void enter(const Graphics::Vertex* quad, const Rect& seen, std::uint64_t run);
    void gather(Cell kind, std::vector<Rect>& parts);

    int columns = 0, rows = 0;
    float cellSize = 0;
    unsigned keptPicture = 0;
    Numbers present, previous, kept;  // the kept picture may be older than the previous one
    std::vector<Cell> cells;
    std::vector<Rect> changedParts, unchangedParts;
};

}  // namespace engine
