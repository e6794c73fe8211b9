// Tests the records of the objects on the island.

#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "game/data/BuildingData.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "tests/data/TestIsland.h"

namespace {

class IslandTest : public testing::Test {
protected:
    TestIsland island;
};

TEST_F(IslandTest, BuildingsFindTheirListsWhenPlacedAndWhenLoaded) {
    const auto counts = [] {
        std::string text;
        for (const std::size_t count : {IslandRecords::nurseries.size(), IslandRecords::breedLabs.size(),
                                        IslandRecords::fusions.size(), IslandRecords::colosseums.size(),
                                        IslandRecords::outerDecors.size(), IslandRecords::decors.size()})
            text += std::to_string(count) + " ";
        return text;
    };
    DecorData::reloadDecorData();
    for (const int id : {986, 999, 4501, 966, 982, 1001, 1001, 154})
        DecorData::createDecorInDatabase(id, {20, 20}, 0);
    EXPECT_EQ(counts(), "1 2 1 1 2 1 ");
    EXPECT_TRUE(IslandRecords::breedLabs[1]->isAnimatedBreedLab());
    Databases::save.run(
        "INSERT INTO active_decor (decorid, screenid, c2) VALUES (986,3,1), (9001,3,0), (986,4,0)");
    DecorData::reloadDecorData();
    EXPECT_EQ(counts(), "1 1 1 1 2 1 ") << "not: put away, of a high id, of another island, animated";
    EXPECT_EQ(DBActiveDecor::numberOfDecorid(986), 3);
    EXPECT_EQ(DBActiveDecor::numberOfDecorid(5), 0);
}

TEST_F(IslandTest, EachLevelDecorationOpensTheNextDragonLevels) {
    Databases::design.run(
        "INSERT INTO decor (decorid, themeid, c3) VALUES (503,500,30), (501,500,10), (502,500,20)");
    EXPECT_EQ(DBDecorInfo::highestProductLevel(), 10);
    DecorData::createDecorInDatabase(DBDecorInfo::updateProductLevelDecorId(20), {20, 20}, 0);
    EXPECT_EQ(DBDecorInfo::highestProductLevel(), 30);
    DecorData::createDecorInDatabase(DBDecorInfo::updateProductLevelDecorId(30), {30, 30}, 0);
    EXPECT_EQ(DBDecorInfo::highestProductLevel(), 40);
}

TEST_F(IslandTest, APlacedObjectKnowsItsPlace) {
    DecorData::createDecorInDatabase(154, {101.7f, 102.7f}, 5);
    DecorData::createDecorInDatabase(1001, {101, 102}, 5);
    DecorData::createDecorInDatabase(986, {101, 102}, 5);
    DecorData::createDecorInDatabase(20, {101, 102}, 2808);
    const auto placed = DBActiveDecor::select("");
    ASSERT_EQ(placed.size(), 4u);
    EXPECT_EQ(placed[0].tilex, 101);
    EXPECT_EQ(placed[0].zindex, 192) << "from the cell's fractions";
    EXPECT_EQ(placed[1].zindex, 191);
    EXPECT_EQ(placed[1].positionx, 32 * (101 - 102 + 180));
    EXPECT_EQ(placed[1].positiony, 16 * (360 - 101 - 102 - 2));
    const std::vector<int> roads = {placed[0].roadID, placed[1].roadID, placed[2].roadID};
    EXPECT_EQ(roads, (std::vector<int>{154, 0, 3}));
    EXPECT_EQ(placed[2].c5, 0);
    EXPECT_EQ(placed[3].c5, 2808);
}

TEST_F(IslandTest, DragonsMoveIntoHabitats) {
    for (int i = 0; i < 3; ++i) ProductData::createProductInDatabase(TestIsland::charm, false, 1, "");
    engine::WallClock::takeControl(7000);
    ProductLandData::createProductLandInDatabase(7, {101, 102});
    ProductLandData::createProductLandInDatabase(30, {50, 50});
    engine::WallClock::release();
    for (const auto& [dragon, land] : {std::pair(0, 0), {2, 0}, {1, -1}, {-1, 0}, {1, 9}, {9, 0}})
        ProductLandData::addProductInProductLand(dragon, land);

    ProductLandData::reloadProductLandData();
    const auto& lands = IslandRecords::productLands;
    ASSERT_EQ(lands.size(), 2u);
    EXPECT_EQ(lands[0]->myProductsLand.csvOfMyValues(), "1,7,1,3,3,0,101,102,1,7000,0,0,0,0,0");
    EXPECT_EQ(lands[1]->myProductsLand.my_productid, "0");
    EXPECT_EQ(lands[1]->myProductsLand.c2, "6") << "room for guests";
    lands[0]->myProductsLand.my_productid = "99,3";
    const auto& dragons = IslandRecords::activeProducts;
    EXPECT_EQ(ProductLandData::getProductLandData(*dragons[2]), lands[0]);
    EXPECT_EQ(ProductLandData::getProductLandData(*dragons[1]), nullptr);
    EXPECT_EQ(ProductLandData::getProductLandData(ProductData()), nullptr) << "nobody lives in \"0\"";
    EXPECT_EQ(ProductData::allIventoryProductData().size(), 2u);
}

TEST_F(IslandTest, HabitatKindsComeByLevel) {
    EXPECT_EQ(DBProductsLandInfo::allProductsLand().back().products_landid, 7);
    EXPECT_EQ(DBProductsLandInfo::allProductsLandWithElement(2).size(), 1u);
    PlayerState::bucksOnlyPrices = true;
    const TestIsland again;
    PlayerState::bucksOnlyPrices = true;
    EXPECT_EQ(DBProductsLandInfo::create(7).buy_coins, 0);
    EXPECT_EQ(DBProductsLandInfo::create(7).buy_bucks, 10);
    EXPECT_EQ(DBFarmInfo::create(101).price, "3,5");
    EXPECT_EQ(DBFarmInfo::create(1).price, "1,0");
}

TEST_F(IslandTest, AFarmChangesTheNumbersOfItsCrops) {
    for (const int kind : {101, 102, 103}) FarmData::createFarmInDatabase(kind, {5, 6});
    FarmData::reloadFarmData();
    const auto crop = [](int farm, int id) {
        const FarmData& data = *IslandRecords::farms.at(farm);
        const auto info = DBFarmInfo::create(id);
        return std::vector<int>{data.buyTimeForFoodInfo(info), data.foodValueForFoodInfo(info),
                                data.buyPriceForFoodInfo(info), data.experienceForFoodInfo(info)};
    };
    EXPECT_EQ(crop(0, 1), (std::vector<int>{5400, 40, 200, 10}));
    EXPECT_EQ(crop(1, 2), (std::vector<int>{62, 4, 0, 0})) << "a price of two pairs counts nothing";
    EXPECT_EQ(crop(2, 1), (std::vector<int>{3600, 40, 200, 20})) << "factors of another shape are 1";
    EXPECT_EQ(IslandRecords::farms[0]->myFarm.csvOfMyValues(), "1,101,3,1,5,6,0,0,0,0,0,0,0,0,0,0,0,0");
    EXPECT_EQ(DBFarmInfo::getAllFarmInfo(DBFarmInfo::crop).size(), 2u);
}

}  // namespace
