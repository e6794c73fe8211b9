// Measures how fast a full island scrolls below the HUD of a high level, and how fast a panel that hides the
// island is drawn. With a file name as argument it saves a screenshot of the island.
#include "benchmarks/BenchGame.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/park/GameNode.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/ProductLand.h"

namespace {

constexpr int magicHabitat = 7, farmKind = 101;
constexpr int dragonKinds[] = {2808, 2830, 2801, 2802};
constexpr size_t dragonCount = 30, dragonsInHabitat = 4, objectCount = 150;
constexpr Cell startCell{97, 97};

// Returns the cell of free ground that is nearest to the start cell.
Vec2 nearestFreePlace() {
    const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
    Vec2 best;
    float shortest = 1e9f;
    for (int x = 0; x < 180; ++x)
        for (int y = 0; y < 180; ++y) {
            const Vec2 place{static_cast<float>(x), static_cast<float>(y)};
            const float distance =
                place.distance({static_cast<float>(startCell.x), static_cast<float>(startCell.y)});
            if (distance >= shortest || !map.isFree(Footprint{{x, y}, 8, 8})) continue;
            shortest = distance;
            best = place;
        }
    return best;
}

void fillIsland() {
    while (IslandRecords::activeProducts.size() < dragonCount) {
        const auto& habitat = IslandRecords::productLands.back()->node;
        if (habitat->allProductsObject().size() == dragonsInHabitat) {
            ProductLandData::createProductLandInDatabase(magicHabitat, nearestFreePlace());
            continue;
        }
        const int count = static_cast<int>(IslandRecords::activeProducts.size());
        if (!ProductData::createProductInDatabase(dragonKinds[count % std::size(dragonKinds)], false, 1, ""))
            return;
        habitat->addDragon(count);
    }
    while (IslandRecords::outerDecors.size() + IslandRecords::productLands.size() +
               IslandRecords::farms.size() <
           objectCount)
        FarmData::createFarmInDatabase(farmKind, nearestFreePlace());
}

// Returns the median of many frames while the island scrolls back and forth.
Duration scrollingFrame() {
    GameNode& island = *GameApplication::sharedApplication()->gameNode;
    const Vec2 middle = PLOMTiledMap::sharedManager()->positionForTileMap(startCell);
    return medianFrame(240, [&](int i) {
        island.setFocusOnPoint(middle + Vec2{static_cast<float>(std::abs(i % 120 - 60)) * 8 - 240, 0}, 0,
                               true);
        return true;
    });
}

}  // namespace

int main(int count, char** arguments) {
    BenchGame game;
    game.reachHighLevel();
    fillIsland();
    const Duration frame = scrollingFrame();
    report("island.fps", 1000 / frame.realTime, "frames/s");
    report("island.game_ms", frame.threadTime, "ms");
    if (count > 1) BenchGame::require(Player(game.program).shot(arguments[1]));
    game.play("open GoalList\nwait 2");
    report("island.panel_fps", 1000 / medianFrame(240, [](int) { return true; }).realTime, "frames/s");
}
