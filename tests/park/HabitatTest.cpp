#include "desktop/ScreenSearch.h"
#include "game/app/Times.h"
#include "game/data/BuildingData.h"
#include "game/data/DBUserInfo.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/market/DragonCare.h"
#include "game/park/HomeChoice.h"
#include "game/park/Nursery.h"
#include "game/park/OuterDecor.h"
#include "game/park/PLOMMenu.h"
#include "game/park/Product.h"
#include "game/park/ProductLand.h"
#include "game/park/SteadyNode.h"
#include "tests/park/IslandGame.h"

using engine::Vec2;

namespace {

constexpr int magicHabitat = 7, waterHabitat = 1, magicDragon = 2808, waterDragon = 2801, fireDragon = 2802;
constexpr int day = 86400;

class HabitatTest : public IslandGame {
protected:
    static ProductLandData& land(int index = 0) { return *IslandRecords::productLands[index]; }
    static std::string savedDragons(int index) {
        return DBMyProductsLand::create(land(index).myProductsLand.my_product_landid).my_productid;
    }
    // Starts to place a habitat, like the market does. The habitat is paid when its place is confirmed.
    void startPlacing(int habitat) {
        game().pendingEggProductIds = {habitat};
        game().gameState = IslandMode::placingHabitat;
        island()->createTileSprite();
        pass(0.4f);
    }
    // Adds a dragon without a habitat.
    ProductData::Pointer addStored(int kind, int level) {
        EXPECT_TRUE(ProductData::createProductInDatabase(kind, false, level, ""));
        IslandRecords::nurseries.front()->node->loadInventoryProduct();
        return IslandRecords::activeProducts.back();
    }
};

TEST_F(HabitatTest, TheConfirmedPlaceIsPaidOnceWithTheShownPrice) {
    const int coins = amount(ResourceId::coins);
    startPlacing(magicHabitat);
    const Building* placed = Building::movingBuilding();
    ASSERT_TRUE(placed);
    EXPECT_EQ(amount(ResourceId::coins), coins);

    // Dragging the island doesn't cancel placing. Taps beside the habitat move it there, a tap on it
    // confirms.
    const Vec2 beside = placeOf(*placed) + Vec2{0, 330};
    const Cell first = placed->tileRect.last;
    EXPECT_EQ(player->drag(beside, beside + Vec2{60, 0}, 0.3f), "");
    pass(0.4f);
    for (int taps = 0; taps < 2; ++taps) {
        EXPECT_EQ(player->tap(beside), "");
        pass(0.35f);
    }
    pass(0.2f);
    EXPECT_NE(placed->tileRect.last, first);
    EXPECT_EQ(amount(ResourceId::coins), coins);
    EXPECT_EQ(player->tap(placeOf(*placed)), "");
    ASSERT_EQ(IslandRecords::productLands.size(), 2u);
    EXPECT_EQ(amount(ResourceId::coins), coins - 1000);
    EXPECT_EQ(game().gameState, IslandMode::normal);
    EXPECT_FALSE(Building::movingBuilding());
    const Footprint ground = land(1).node->tileRect;
    EXPECT_FALSE(PLOMTiledMap::sharedManager()->isFree(ground));
}

TEST_F(HabitatTest, CancellingOrLackingCoinsGivesNothing) {
    startPlacing(magicHabitat);
    EXPECT_EQ(player->tap("reset"), "");
    EXPECT_EQ(game().gameState, IslandMode::normal);

    EXPECT_EQ(player->give(ResourceId::coins, 999 - amount(ResourceId::coins)), "");
    startPlacing(magicHabitat);
    EXPECT_EQ(player->tap("set"), "");
    EXPECT_EQ(player->expect("Can't Purchase!"), "");
    EXPECT_EQ(amount(ResourceId::coins), 999);
    EXPECT_EQ(IslandRecords::productLands.size(), 1u);
    EXPECT_EQ(game().gameState, IslandMode::normal);
}

TEST_F(HabitatTest, WithoutRoomThePlayerIsShownATreeToClear) {
    PLOMTiledMap::sharedManager()->setFree({{179, 179}, 180, 180}, false);
    startPlacing(magicHabitat);
    EXPECT_EQ(player->expect("Make some space"), "");
    EXPECT_EQ(player->tap("OK"), "");
    pass(0.5f);
    ASSERT_TRUE(game().selectedObject);
    EXPECT_EQ(game().selectedObject->type, PlacedNode::treeOrRock);
    EXPECT_NE(PLOMMenu::sharedManager(), nullptr);
}

TEST_F(HabitatTest, CoinsGrowUpToTheCapacityWhateverTheClockSays) {
    ProductLand& node = *land().node;
    const int full = land().productsLandInfo.coin_capacity;
    const int now = static_cast<int>(engine::WallClock::now());
    for (const auto& [seconds, level, coins] : {std::tuple{100, 1, 100},
                                                {full - 1, 1, full - 1},
                                                {3 * full, 1, full},
                                                {-day, 1, 0},
                                                {1900 * day, 100, full}}) {
        land().myProductsLand.last_time_coin_collection = now - seconds;
        IslandRecords::activeProducts.front()->myProduct.my_level = level;
        EXPECT_EQ(node.calculateCollectCoin(), coins) << seconds;
    }
    const int before = amount(ResourceId::coins);
    node.loadCollectCoin();
    tap(node);
    EXPECT_EQ(amount(ResourceId::coins), before + full);
    EXPECT_LE(node.calculateCollectCoin(), 1);
}

TEST_F(HabitatTest, ATapOnTheCoinSignCollectsAlsoOverANeighbour) {
    ProductLand& node = *land().node;
    const int full = land().productsLandInfo.coin_capacity, before = amount(ResourceId::coins);
    land().myProductsLand.last_time_coin_collection = static_cast<int>(engine::WallClock::now()) - full;
    node.loadCollectCoin();
    const auto sign = std::ranges::find_if(
        node.children(), [](engine::Node* child) { return dynamic_cast<SteadyNode*>(child) != nullptr; });
    ASSERT_NE(sign, node.children().end());
    const Vec2 place = (*sign)->toWorld({});

    Nursery& neighbour = *IslandRecords::nurseries.front()->node;
    neighbour.setZ(node.z() + 1);
    neighbour.setPosition(neighbour.position() + island()->toNode(place) -
                          island()->toNode(neighbour.worldBox().middle()));
    EXPECT_EQ(player->tap(onScreen(place)), "");
    pass(0.4f);
    EXPECT_EQ(amount(ResourceId::coins), before + full);
}

TEST_F(HabitatTest, TheButtonsDontDisturbTheNextCoin) {
    finishGoals();
    ProductLandData::createProductLandInDatabase(magicHabitat, {110, 108});
    pass(0.5f);
    // The upper habitat's buttons would cover the other coin. For the lower one's, the island would scroll.
    for (const auto& [first, isGuided] : {std::pair{0, false}, {1, false}, {0, true}}) {
        for (const int each : {0, 1}) land(each).node->addAction(Objects::coinsReady);
        land(1).node->setFocus(0);
        island()->scrollBy({0, -window.height * 0.4f}, 0);
        if (isGuided) land(first).node->showArrowSprite();
        pass(0.5f);
        const Vec2 next = placeOf(*land(1 - first).node);
        EXPECT_EQ(player->tap(placeOf(*land(first).node)), "");
        pass(0.7f);
        EXPECT_EQ(PLOMMenu::sharedManager() != nullptr, isGuided) << first;
        if (isGuided) break;
        EXPECT_EQ(player->tap(next), "");
        pass(0.7f);
        EXPECT_NE(PLOMMenu::sharedManager(), nullptr) << first;
        PlacedNode::resetHighLightSelf();
        pass(0.5f);
    }
}

TEST_F(HabitatTest, ATapOnTheArrowAboveTheCoinSignDoesntReachTheNursery) {
    finishGoals();
    land().node->addAction(Objects::coinsReady);
    land().node->showArrowSprite();
    IslandRecords::nurseries.front()->node->setZ(land().node->z() + 1);
    const engine::Node* arrow = ScreenSearch::find("arrowSprite");
    EXPECT_EQ(player->tap(onScreen(arrow->toWorld(arrow->middle()))), "");
    pass(0.4f);
    ASSERT_TRUE(game().selectedObject);
    EXPECT_EQ(game().selectedObject->type, PlacedNode::habitat);
}

TEST_F(HabitatTest, WhatADragonHasEarnedStaysWhenHeLeaves) {
    ProductLandData::createProductLandInDatabase(magicHabitat, {110, 108});
    const int full = land().productsLandInfo.coin_capacity;
    for (const bool isSold : {false, true}) {
        SCOPED_TRACE(isSold);
        const int from = isSold ? 1 : 0, coins = amount(ResourceId::coins);
        land(from).myProductsLand.last_time_coin_collection = getTime() - day;
        land(from).node->loadCollectCoin();
        if (isSold) {
            const ProductData::Pointer dragon = IslandRecords::activeProducts.front();
            EXPECT_TRUE(DragonCare::sell(*dragon));
        } else {
            Nursery::setProductMove(IslandRecords::activeProducts.front(), from);
            pass(0.5f);
            tap(*land(1).node);
        }
        EXPECT_EQ(amount(ResourceId::coins), coins + full);
        tap(*land(from).node);
        EXPECT_NE(PLOMMenu::sharedManager(), nullptr);
        EXPECT_EQ(amount(ResourceId::coins), coins + full) << "nothing waits any more";
    }
}

TEST_F(HabitatTest, AStoredDragonKeepsItsRecordWhenItGetsAHome) {
    const auto dragon = addStored(magicDragon, 9);
    dragon->myProduct.my_name = "Biscuit";
    const int id = dragon->myProduct.my_productid;
    const size_t count = IslandRecords::activeProducts.size();

    Nursery& nursery = *IslandRecords::nurseries.front()->node;
    nursery.inventoryCallBackForIndex(nursery.getInventoryIndex(*dragon));
    EXPECT_EQ(game().gameState, IslandMode::housingStored);
    pass(0.5f);
    tap(*land().node);
    EXPECT_EQ(game().gameState, IslandMode::normal);
    EXPECT_EQ(savedDragons(0), land().myProductsLand.my_productid);
    EXPECT_TRUE(savedDragons(0).ends_with("," + std::to_string(id)));
    EXPECT_EQ(IslandRecords::activeProducts.size(), count);
    EXPECT_EQ(dragon->myProduct.my_name, "Biscuit");
    EXPECT_EQ(dragon->myProduct.my_level, 9);

    // A dragon that has a home must not be placed again.
    nursery.inventoryCallBackForIndex(nursery.getInventoryIndex(*dragon));
    EXPECT_EQ(game().gameState, IslandMode::normal);
}

TEST_F(HabitatTest, TheOpenButtonBarOffersTheDragonThatWaitsNow) {
    addStored(waterDragon, 1);
    const auto latest = addStored(fireDragon, 1);
    tap(*IslandRecords::nurseries.front()->node);
    EXPECT_EQ(player->expect("EMBER"), "");
    ASSERT_TRUE(DragonCare::sell(*latest));
    EXPECT_EQ(player->expect("RIPPLE"), "");
    addStored(fireDragon, 1);
    EXPECT_EQ(player->expect("EMBER"), "");
}

TEST_F(HabitatTest, ADragonMovesToAHabitatOfItsElement) {
    ProductLandData::createProductLandInDatabase(waterHabitat, {93, 106});
    ProductLandData::createProductLandInDatabase(magicHabitat, {110, 108});
    const std::string id = land(0).myProductsLand.my_productid;
    Nursery::setProductMove(IslandRecords::activeProducts.front(), 0);
    EXPECT_EQ(game().productAddLandIndices, std::vector{2});
    pass(0.5f);
    tap(*land(2).node);
    EXPECT_EQ(savedDragons(0), "0");
    EXPECT_EQ(savedDragons(2), id);
    EXPECT_EQ(IslandRecords::activeProducts[0]->node->parent(), land(2).node.get());

    // For a dragon of another element the game names the habitat that it needs.
    const auto stranger = addStored(fireDragon, 1);
    Nursery& nursery = *IslandRecords::nurseries.front()->node;
    nursery.inventoryCallBackForIndex(nursery.getInventoryIndex(*stranger));
    EXPECT_EQ(player->expect("You need the Fire habitat to place this Dragon*"), "");
    HomeChoice::askForHabitat(DBProductInfo::getProductInfo(magicDragon));
    EXPECT_EQ(player->expect("You need another Magic habitat to place this Dragon"), "");
}

TEST_F(HabitatTest, ANewbornLandsInItsHabitatWhateverHappensDuringItsFlight) {
    const auto moveIn = [&] {
        const auto dragon = addStored(magicDragon, 1);
        land().node->addDragon(ProductData::getObjectAtIndex(*dragon));
        return dragon;
    };
    Product& newborn = *moveIn()->node;
    newborn.flyHome({}, 0.1f);
    pass(0.3f);
    EXPECT_EQ(newborn.parent(), island());

    newborn.setProductzOrder();  // called after a level-up
    moveIn();
    land().node->setPosition(land().node->position() + Vec2{300, 0});
    pass(2.5f);
    EXPECT_EQ(newborn.parent(), land().node.get());
    EXPECT_EQ(newborn.position(), Vec2{});
}

}  // namespace
