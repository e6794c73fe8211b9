// The island's grid: stores which cells are free, and converts between cells and points. Draws only debug
// markers. Owned by the island scene; each new island creates a new one.
#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/park/Cell.h"

class PLOMTiledMap : public Node {
public:
    static PLOMTiledMap* sharedManager();
    static void removeMap();
    bool init() override;

    // Marks the ground of all islands as free. `fill` shows its cells and the grid's border to developers.
    void setUpGreenPlacesWithFill(bool fill);
    void makeGreenSprite(const Footprint& footprint);  // shows its cells for debugging; currently unused

    // The lower corner of a cell's diamond, in the parent's space. Cells may be fractional.
    Vec2 positionForTileMap(Vec2 cell) const;
    Vec2 positionForTileMap(Cell cell) const {
        return positionForTileMap(Vec2{static_cast<float>(cell.x), static_cast<float>(cell.y)});
    }
    Cell tilePosFromLocation(Vec2 world) const;
    Size cellSize() const;

    static bool isTileRangeOkAt(Cell cell);
    bool isFree(Cell cell) const;
    bool isFree(const Footprint& footprint) const;  // also checks that it is inside the grid
    void setFree(const Footprint& footprint, bool free);
    // The free place for which `distanceOf` returns the smallest value, except places with an infinite one.
    std::optional<Cell> nearestFreePlace(const Footprint& footprint,
                                         const std::function<float(const Footprint&)>& distanceOf) const;

private:
    Node* addMark(Cell cell, int z);
    void markGround();

    std::vector<bool> free;  // row after row
};
