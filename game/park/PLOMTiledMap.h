// The island's grid: which cells are free, and how cells and points belong together. It draws only marks for developers. The island scene
// holds it beside the placed objects; a new island begins with a new one.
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

    // Frees the ground of all islands. With `fill` a developer sees each of its cells and the grid's border, numbered.
    void setUpGreenPlacesWithFill(bool fill);
    void makeGreenSprite(const Footprint& footprint);  // marks its cells, above everything

    // The lower corner of the cell's diamond, in the parent's space. Cells may be given in fractions.
    Vec2 positionForTileMap(Vec2 cell) const;
    Vec2 positionForTileMap(Cell cell) const {
        return positionForTileMap(Vec2{static_cast<float>(cell.x), static_cast<float>(cell.y)});
    }
    Cell tilePosFromLocation(Vec2 world) const;
    Size cellSize() const;

    static bool isTileRangeOkAt(Cell cell);
    bool isFree(Cell cell) const;
    bool isFree(const Footprint& footprint) const;  // also lies wholly on the grid
    void setFree(const Footprint& footprint, bool free);
    // Of all places where the footprint would stand on free cells the one with the shortest way; endless ways don't
    // count.
    std::optional<Cell> nearestFreePlace(const Footprint& footprint,
                                         const std::function<float(const Footprint&)>& way) const;

private:
    Node* addMark(Cell cell, int z);
    void markGround();

    std::vector<bool> free;  // row after row
};
