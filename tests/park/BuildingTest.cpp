// The common behaviour of all buildings: taps, moving, timers.
#include "desktop/ScreenSearch.h"
#include "engine/files/Image.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/scene/Sprite.h"
#include "game/Panels.h"
#include "game/data/BuildingData.h"
#include "game/data/DBUserInfo.h"
#include "game/data/FarmData.h"
#include "game/data/ProductLandData.h"
#include "game/park/BreedLab.h"
#include "game/park/ExpandButtonManager.h"
#include "game/park/Farm.h"
#include "game/park/GameHud.h"
#include "game/park/HomeChoice.h"
#include "game/park/NewObject.h"
#include "game/park/Nursery.h"
#include "game/park/OuterDecor.h"
#include "game/park/PLOMMenu.h"
#include "game/park/ProductLand.h"
#include "tests/park/IslandGame.h"

using engine::TouchDispatcher;
using engine::Vec2;

namespace {

class BuildingTest : public IslandGame {
protected:
    static ProductLand& habitat() { return *IslandRecords::productLands.front()->node; }
    static DBMyProductsLand& row() { return IslandRecords::productLands.front()->myProductsLand; }
    static Cell savedCell() {
        const auto saved = DBMyProductsLand::create(row().my_product_landid);
        return {saved.tilex, saved.tiley};
    }
    // The distance on the screen that corresponds to a number of cells.
    static Vec2 screenDistance(Cell cells) {
        const PLOMTiledMap& map = *PLOMTiledMap::sharedManager();
        const Vec2 points =
            (map.positionForTileMap(cells) - map.positionForTileMap(Cell{0, 0})) * island()->zoom();
        return {points.x, -points.y};
    }
    void pickUp() {
        tap(habitat());
        EXPECT_EQ(player->tap("move"), "");
        EXPECT_TRUE(habitat().moving());
    }
};

TEST_F(BuildingTest, ATapSelectsAndADragNeverDoes) {
    const Vec2 place = placeOf(habitat());
    for (const auto& [way, seconds] : {std::pair{Vec2{60, 40}, 0.1f}, {Vec2{-60, -40}, 2.f}}) {
        EXPECT_EQ(player->drag(place, place + way, seconds), "");
        pass(3);  // the island continues to scroll for a while
        EXPECT_EQ(PLOMMenu::sharedManager(), nullptr) << seconds;
    }
    // A double tap keeps the button bar open, although its first tap has scrolled the habitat into view.
    island()->scrollBy({10 - placeOf(habitat()).x, 0});
    const Vec2 edge = placeOf(habitat());
    for (int taps = 0; taps < 2; ++taps) {
        EXPECT_EQ(player->tap(edge), "");
        pass(0.35f);
    }
    EXPECT_GT(placeOf(habitat()).x, edge.x + 100);
    EXPECT_NE(PLOMMenu::sharedManager(), nullptr);
    EXPECT_EQ(game().selectedObject, habitat().self());

    // A tap on bare ground clears the selection.
    EXPECT_EQ(player->tap(placeOf(habitat()) + screenDistance({12, 12})), "");
    EXPECT_EQ(PLOMMenu::sharedManager(), nullptr);
    EXPECT_FALSE(game().selectedObject);
}

TEST_F(BuildingTest, ADoubleTapOnAnArrowOrOnMoveCountsOnce) {
    finishGoals();
    const auto tapTwice = [&](const char* name) {
        const engine::Node* target = ScreenSearch::find(name);
        ASSERT_TRUE(target) << name;
        const Vec2 place = onScreen(target->toWorld({target->middle().x, target->size().height * 0.9f}));
        for (int taps = 0; taps < 2; ++taps) {
            EXPECT_EQ(player->tap(place), "");
            pass(0.1f);
        }
    };
    // The first tap removes the arrow. Behind the tree's arrow is only grass, behind the habitat's the nursery.
    for (Building* target : {static_cast<Building*>(IslandRecords::outerDecors.front()->node.get()),
                             static_cast<Building*>(&habitat())}) {
        target->setFocus(0);
        target->showArrowSprite();
        pass(1);
        tapTwice("arrowSprite");
        EXPECT_EQ(game().selectedObject, target->self());
    }
    PlacedNode::resetHighLightSelf();

    habitat().setFocus(0);
    pass(1);
    tap(habitat());
    const Vec2 place = habitat().position();
    tapTwice("move");
    EXPECT_TRUE(habitat().moving());
    EXPECT_EQ(habitat().position(), place);
    EXPECT_EQ(player->refuse("Not enough space"), "");
}

// While an object is touched, the view and the other objects ignore that finger. Afterwards they must react
// again, however the touch has ended.
TEST_F(BuildingTest, ALostTouchLeavesTheIslandUsable) {
    habitat().setFocus(0);
    const auto touchObject = [](int finger, const Building& object) {
        TouchDispatcher::began(finger, island()->toWorld(object.position() + Vec2{0, 100}));
    };
    const auto liftFinger = [](int finger) { TouchDispatcher::ended(finger, {}); };
    const std::vector<std::function<void()>> ends = {[] { TouchDispatcher::cancelAll(); },
                                                     [&] {
                                                         touchObject(1, habitat());
                                                         habitat().giveUpMove();
                                                         liftFinger(1);
                                                         liftFinger(0);
                                                     },
                                                     [&] {
                                                         touchObject(1, habitat());
                                                         liftFinger(0);
                                                         liftFinger(1);
                                                     }};
    for (const auto& end : ends) {
        pickUp();
        touchObject(0, habitat());
        end();
        habitat().giveUpMove();
        const Vec2 ground = onScreen(island()->toWorld(habitat().position())) + screenDistance({14, 14});
        const Vec2 view = island()->position();
        EXPECT_EQ(player->drag(ground, ground + Vec2{80, 0}, 0.3f), "");
        EXPECT_NE(island()->position(), view) << "the island scrolls again: " << &end - ends.data();
        pass(3);
    }

    finishGoals();
    habitat().setFocus(0);
    habitat().showArrowSprite();
    pass(1);
    const engine::Node* arrow = ScreenSearch::find("arrowSprite");
    TouchDispatcher::began(0, arrow->toWorld(arrow->middle()));
    EXPECT_TRUE(game().objectTouch);
    habitat().removeArrowSprite();
    liftFinger(0);
    pass(0.1f);
    EXPECT_FALSE(game().objectTouch) << "the touched arrow is gone";

    touchObject(0, habitat());
    EXPECT_TRUE(game().objectTouch);
    habitat().removeFromParentAndCleanup(true);
    EXPECT_FALSE(game().objectTouch);
}

TEST_F(BuildingTest, AMovedBuildingStaysWhereItMayStand) {
    const Cell start = savedCell();
    pickUp();
    const Vec2 place = placeOf(habitat());
    EXPECT_EQ(player->drag(place, place + screenDistance({0, 5}), 0.4f), "");
    pass(0.4f);
    EXPECT_EQ(savedCell(), start) << "nothing is saved before it is confirmed";
    EXPECT_EQ(player->tap("set"), "");
    EXPECT_EQ(savedCell(), (start + Cell{0, 5}));
    EXPECT_EQ(game().gameState, IslandMode::normal);
    EXPECT_TRUE(PLOMTiledMap::sharedManager()->isFree(start - Cell{0, 7})) << "its old ground is free";
    EXPECT_FALSE(PLOMTiledMap::sharedManager()->isFree(savedCell()));
}

TEST_F(BuildingTest, OnUsedCellsItWaitsAndATapBringsItBack) {
    const Cell start = savedCell();
    pickUp();
    const Nursery& nursery = *IslandRecords::nurseries.front()->node;
    EXPECT_EQ(player->drag(placeOf(habitat()), placeOf(nursery), 0.4f), "");
    EXPECT_EQ(player->expect("Not enough space"), "");
    EXPECT_EQ(player->tap("set"), "");
    EXPECT_TRUE(habitat().moving()) << "it can't stay there";
    pass(0.4f);
    EXPECT_EQ(player->tap(placeOf(habitat())), "");
    EXPECT_EQ(habitat().tileRect.last, start);
    EXPECT_TRUE(habitat().moving());
    EXPECT_EQ(player->tap("reset"), "");
    EXPECT_FALSE(habitat().moving());
    EXPECT_EQ(savedCell(), start);
}

TEST_F(BuildingTest, OnlyTheMarketGivesUpAMoveWhenItOpens) {
    pickUp();
    EXPECT_EQ(player->openPanel(Panel::levelUp), "");
    EXPECT_TRUE(habitat().moving());
    EXPECT_EQ(player->openPanel(Panel::habitatMarket), "");
    EXPECT_FALSE(habitat().moving());
    EXPECT_EQ(game().gameState, IslandMode::normal);
}

TEST_F(BuildingTest, ANewObjectGivenUpOnUsedCellsLeavesTheGridAsItWas) {
    const auto freeCells = [] {
        std::vector<bool> free;
        for (int y = 0; y < 180; ++y)
            for (int x = 0; x < 180; ++x) free.push_back(PLOMTiledMap::sharedManager()->isFree(Cell{x, y}));
        return free;
    };
    const auto before = freeCells();
    const Nursery& nursery = *IslandRecords::nurseries.front()->node;
    nursery.setFocus(0);
    game().pendingEggProductIds = {row().product_landid};
    game().gameState = IslandMode::placingHabitat;
    island()->createTileSprite();
    pass(1);  // the island scrolls to it
    const Building* object = Building::movingBuilding();
    ASSERT_NE(object, nullptr);
    EXPECT_EQ(player->drag(placeOf(*object), placeOf(nursery), 0.4f), "");
    EXPECT_EQ(player->expect("Not enough space"), "");
    EXPECT_EQ(player->tap("reset"), "");
    EXPECT_EQ(Building::movingBuilding(), nullptr);
    EXPECT_TRUE(freeCells() == before);
}

TEST_F(BuildingTest, ANewObjectPrefersTheNearShoreToAnotherIsland) {
    // On the home island, only the strip along the lower shore stays free.
    const int shore = 115;
    PLOMTiledMap::sharedManager()->setFree({{117, shore - habitat().tileRect.height}, 42, 40}, false);
    IslandRecords::breedLabs.front()->node->setFocus(0);
    game().pendingEggProductIds = {row().product_landid};
    game().gameState = IslandMode::placingHabitat;
    island()->createTileSprite();
    ASSERT_NE(Building::movingBuilding(), nullptr);
    EXPECT_EQ(Building::movingBuilding()->tileRect.last.y, shore);
}

TEST_F(BuildingTest, TapsOnMirroredPicturesHitWhatIsSeen) {
    const std::string picture = "Replace/Decor/Outer/d1005.png";  // a tree that leans to one side
    engine::Sprite* tree = engine::Sprite::create(picture);
    const auto mask = engine::Image::hitMask(picture);
    const int width = static_cast<int>(tree->size().width), row = static_cast<int>(tree->size().height) / 2;
    int differing = 0;
    for (int x = 0; x < width; ++x) {
        const Vec2 point = tree->toWorld(
            Vec2{static_cast<float>(x) + 0.5f, tree->size().height - static_cast<float>(row) - 0.5f});
        for (const bool mirrored : {false, true}) {
            tree->setFlippedX(mirrored);
            EXPECT_EQ(Objects::detect_alpha(*tree, point, picture),
                      mask->isSolid(mirrored ? width - 1 - x : x, row));
        }
        differing += mask->isSolid(x, row) != mask->isSolid(width - 1 - x, row);
    }
    EXPECT_GT(differing, 0);
}

TEST_F(BuildingTest, ShortcutsOpenedAgainWhileTheySlideAwayStay) {
    ExpandButtonManager* shortcuts = ExpandButtonManager::create();
    game().hud->addChild(shortcuts);
    for (int i = 0; i < 3; ++i) {
        shortcuts->showExpandPanel();
        pass(0.1f);
    }
    pass(1);
    EXPECT_EQ(shortcuts->children().size(), 1u);
    shortcuts->hideExpandPanel();
    pass(1);
    EXPECT_TRUE(shortcuts->children().empty());
}

TEST_F(BuildingTest, ACropThatRipensLeavesAPlacementItsButtons) {
    FarmData::createFarmInDatabase(101, {93, 104});
    IslandRecords::farms.front()->node->startFarming(1);
    ASSERT_FALSE(IslandRecords::farms.front()->node->isIdle());
    game().gameState = IslandMode::placingHabitat;
    game().pendingEggProductIds = {1};
    island()->createTileSprite();
    engine::WallClock::moveBy(3600);
    pass(2);
    EXPECT_EQ(player->tap("reset"), "");
    EXPECT_EQ(game().gameState, IslandMode::normal);
}

TEST_F(BuildingTest, AnEggStandRemembersItsDragon) {
    game().gameState = IslandMode::placingDecoration;
    game().pendingEggProductIds = {975, 2808};
    island()->createTileSprite();
    pass(0.5f);
    EXPECT_EQ(player->tap("set"), "");
    EXPECT_EQ(DBActiveDecor::create(975, true).c5, 2808);
}

}  // namespace
