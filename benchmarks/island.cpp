// How fast a full island scrolls under the HUD of a high level, and how fast a panel is drawn that hides it.
// With a file name as argument it saves a screenshot of the island.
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
constexpr size_t allDragons = 30, dragonsInHabitat = 4, allObjects = 150;
constexpr Cell startCell{97, 97};

// The free ground that is nearest to the middle of the view.
Vec2 nearestFreePlace() {
    const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
    Vec2 best;
    float shortest = 1e9f;
    for (int x = 0; x < 180; ++x)
        for (int y = 0; y < 180; ++y) {
            const Vec2 place{static_cast<float>(x), static_cast<float>(y)};
            const float way =
                place.distance({static_cast<float>(startCell.x), static_cast<float>(startCell.y)});
            if (way >= shortest || !map.isFree(Footprint{{x, y}, 8, 8})) continue;
            shortest = way;
            best = place;
        }
    return best;
}

void fillIsland() {
    while (IslandRecords::activeProducts.size() < allDragons) {
        const auto& home = IslandRecords::productLands.back()->node;
        if (home->allProductsObject().size() == dragonsInHabitat) {
            ProductLandData::createProductLandInDatabase(magicHabitat, nearestFreePlace());
            continue;
        }
        const int count = static_cast<int>(IslandRecords::activeProducts.size());
        if (!ProductData::createProductInDatabase(dragonKinds[count % std::size(dragonKinds)], false, 1, ""))
            return;
        home->addDragon(count);
    }
    while (IslandRecords::outerDecors.size() + IslandRecords::productLands.size() +
               IslandRecords::farms.size() <
           allObjects)
        FarmData::createFarmInDatabase(farmKind, nearestFreePlace());
}

// The median of many frames while the island scrolls back and forth.
Duration scrollingFrame() {
    GameNode& island = *GameApplication::sharedApplication()->gameNode;
    const Vec2 middle = PLOMTiledMap::sharedManager()->positionForTileMap(startCell);
    return middleFrame(240, [&](int i) {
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
    report("island.fps", 1000 / frame.whole, "frames/s");
    report("island.game_ms", frame.own, "ms");
    if (count > 1) BenchGame::require(Player(game.program).shot(arguments[1]));
    game.play("open GoalList\nwait 2");
    report("island.panel_fps", 1000 / middleFrame(240, [](int) { return true; }).whole, "frames/s");
}
