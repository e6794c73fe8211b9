#include <algorithm>

#include "tests/park/IslandGame.h"

using engine::Vec2;

namespace {

class GridTest : public IslandGame {};

int freeCells(const PLOMTiledMap& map) {
    int count = 0;
    for (int y = 0; y < 180; ++y)
        for (int x = 0; x < 180; ++x) count += map.isFree(Cell{x, y});
    return count;
}

TEST_F(GridTest, CellsAndPointsBelongTogetherAtEveryScale) {
    for (const float scale : {0.4f, 0.9f, 1.f, 1.5f}) {
        game().deviceScale = scale;
        PLOMTiledMap::removeMap();
        const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
        for (const Cell cell : {Cell{0, 0}, {1, 0}, {93, 94}, {20, 170}, {179, 179}})
            for (const Vec2 inside : {Vec2{-0.5f, -0.5f}, {-0.95f, -0.5f}, {-0.05f, -0.95f}}) {
                const Vec2 point = map.positionForTileMap(
                    Vec2{static_cast<float>(cell.x), static_cast<float>(cell.y)} + inside);
                EXPECT_EQ(map.tilePosFromLocation(map.toWorld(point)), cell) << scale << " " << cell.x;
            }
    }
}

TEST_F(GridTest, OnlyIslandsAreFreeAndNothingIsWrittenBesideTheGrid) {
    PLOMTiledMap::removeMap();
    PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
    EXPECT_EQ(freeCells(map), 0);
    map.setUpGreenPlacesWithFill(false);
    EXPECT_EQ(freeCells(map), 10018);
    for (const int x : {75, 76, 117, 118}) EXPECT_EQ(map.isFree(Cell{x, 93}), x > 75 && x < 118) << x;

    map.setFree({{183, 2}, 8, 8}, true);
    map.setFree({{2, -1}, 8, 8}, true);
    EXPECT_EQ(freeCells(map), 10018 + 4 * 3);
    EXPECT_FALSE(map.isFree(Footprint{{183, 2}, 8, 8})) << "a part of it lies beside the grid";
}

}  // namespace
