// How fast the real game is on its real assets, drawn by whatever draws here: a full island that is scrolled, and the
// slowest panel to open. Times are real ones, so on a busy machine they say little.
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <string_view>

#include "benchmarks/FrameTime.h"
#include "desktop/Player.h"
#include "engine/app/Stage.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Scene.h"
#include "game/PanelList.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Resources.h"
#include "game/park/GameHud.h"
#include "game/park/GameNode.h"
#include "game/park/PLOMTiledMap.h"
#include "game/park/ProductLand.h"

using engine::Vec2;
namespace Stage = engine::Stage;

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

// The middle ones of many frames while the island scrolls to and fro.
FrameTime scrollingFrame() {
    GameNode& island = *GameApplication::sharedApplication()->gameNode;
    const Vec2 middle = PLOMTiledMap::sharedManager()->positionForTileMap(startCell);
    return middleFrameTime(240, [&](int i) {
        island.setFocusOnPoint(middle + Vec2{static_cast<float>(std::abs(i % 120 - 60)) * 8 - 240, 0}, 0,
                               true);
    });
}

// Opens the panel, draws it and closes it again.
double openingTime(const PanelEntry& panel) {
    const auto before = GameHud::current()->children();
    const double time = millisecondsOf([&] {
        openPanel(panel);
        drawnFrame();
    });
    for (engine::Node* node : std::vector(GameHud::current()->children()))
        if (std::ranges::find(before, node) == before.end()) node->removeFromParent();
    drawnFrame();
    return time;
}

// The first time its pictures must be read; the second time they are there.
void measurePanels() {
    std::pair<double, std::string> slowestFirst, slowest;
    for (const PanelEntry& panel : allPanels()) {
        slowestFirst = std::max(slowestFirst, {openingTime(panel), std::string(panel.name)});
        slowest =
            std::max(slowest, {std::min(openingTime(panel), openingTime(panel)), std::string(panel.name)});
    }
    std::printf("panel.first_open_ms %.1f ms (%s)\n", slowestFirst.first, slowestFirst.second.c_str());
    std::printf("panel.open_ms %.1f ms (%s)\n", slowest.first, slowest.second.c_str());
}

}  // namespace

int main() {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("SDL_AUDIODRIVER", "dummy", 0);
    const auto home = std::filesystem::temp_directory_path() / "wyvernholt-bench-game";
    std::filesystem::remove_all(home);
    {
        Program program({.headless = true, .home = home, .assets = ASSET_ROOT});
        Player player(program);
        if (!program.start() || !player.wait(6).empty() || !GameHud::current()) return 1;
        fillIsland();
        Stage::setDrawing([](engine::Scene& scene) { engine::Screen::draw(scene, Stage::windowSize()); });
        const FrameTime frame = scrollingFrame();
        std::printf("island.fps %.0f frames/s\n", 1000 / frame.whole);
        std::printf("island.game_ms %.2f ms\n", frame.own);

        measurePanels();
    }
    std::filesystem::remove_all(home);
}
