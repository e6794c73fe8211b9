#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "game/data/BuildingData.h"
#include "game/data/FighterAttributes.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "tests/data/TestIsland.h"

namespace {

class DragonTest : public testing::Test {
protected:
    static std::string keysOf(const ProductData::List& dragons) {
        std::string keys;
        for (const auto& dragon : dragons) keys += std::to_string(dragon->myProduct.my_productid) + " ";
        return keys;
    }
    static void addDragons(std::initializer_list<int> kinds) {
        for (const int kind : kinds) ASSERT_TRUE(ProductData::createProductInDatabase(kind, false, 1, ""));
    }

    TestIsland island;
};

TEST_F(DragonTest, ANewDragonIsCompleteAndComesBackAfterARestart) {
    addDragons({TestIsland::charm});
    const auto check = [](const ProductData& dragon) {
        EXPECT_EQ(dragon.myProduct.my_name, "Charm");
        EXPECT_EQ(dragon.myProduct.screenid, 3);
        EXPECT_EQ(dragon.myFighter.my_productid, dragon.myProduct.my_productid);
        EXPECT_EQ(dragon.myFighter.attack, 50);
        EXPECT_EQ(dragon.myFighter.health, 540);
        EXPECT_EQ(dragon.myFighter.skills, "8001-1,8002-0,8003-0");
        EXPECT_EQ(dragon.myFighter.team_info, "1,1,1;2,1,1");
        EXPECT_EQ(dragon.updatePrice, "2,20;1,80");
        EXPECT_EQ(dragon.fighterUpdate.attack, 2);
        EXPECT_EQ(dragon.fighterEvolve.level_cap, 10);
    };
    check(*IslandRecords::activeProducts.at(0));
    ProductData::reloadProductData();
    ASSERT_EQ(IslandRecords::activeProducts.size(), 1u);
    check(*IslandRecords::activeProducts[0]);
}

TEST_F(DragonTest, NothingIsAddedThatCanNeverBeShown) {
    EXPECT_FALSE(ProductData::createProductInDatabase(12345, false, 1, ""));
    EXPECT_FALSE(ProductData::createProductInDatabase(TestIsland::hidden, false, 1, ""));
    EXPECT_FALSE(ProductData::createProductInDatabase(TestIsland::charm, true, 0, "")) << "no nursery";
    PlayerState::currentScreenIndex = 5;
    EXPECT_FALSE(ProductData::createProductInDatabase(TestIsland::charm, false, 1, "")) << "no island";
    EXPECT_TRUE(DBMyProduct::select("").empty());
    EXPECT_TRUE(DBMyFighter::select("").empty());
}

TEST_F(DragonTest, EggsTakeTheFreePlacesOfTheirNursery) {
    DecorData::createDecorInDatabase(986, {10, 10}, 0);
    engine::WallClock::takeControl(5000);
    for (const char* place : {"", "1,2", ""})
        ProductData::createProductInDatabase(TestIsland::charm, true, 0, place);
    engine::WallClock::release();
    std::string places;
    for (const auto& egg : IslandRecords::eggProducts) places += egg->myProduct.c1 + " ";
    EXPECT_EQ(places, "1,0 1,2 1,1 ");
    EXPECT_EQ(IslandRecords::eggProducts[0]->myProduct.time_stamp, 5000);
    EXPECT_EQ(IslandRecords::nurseries[0]->freeSlotIndex(), -1);
    EXPECT_EQ(DBMyProduct::totalProductNumber(TestIsland::charm), 3);

    ProductData::removeProductData(0, true);
    EXPECT_EQ(IslandRecords::nurseries[0]->freeSlotIndex(), 0);
    EXPECT_EQ(DBMyProduct::select("").size(), 2u);
    EXPECT_EQ(DBMyFighter::select("").size(), 2u);
}

TEST_F(DragonTest, TeamsFillUpAndKeepTheirPlaces) {
    const auto placeOfNewDragon = [] {
        addDragons({TestIsland::charm});
        return IslandRecords::activeProducts.back()->myFighter.getFighterOrder(1);
    };
    for (int i = 1; i <= 3; ++i) EXPECT_EQ(placeOfNewDragon(), i);
    ProductData::removeProductData(1, false);
    EXPECT_EQ(placeOfNewDragon(), 2) << "the free place";
    for (int i = 0; i < 5; ++i) placeOfNewDragon();
    ProductData::removeProductData(2, false);
    EXPECT_EQ(placeOfNewDragon(), -1) << "with enough dragons, the player chooses";

    DBMyFighter fighter = IslandRecords::activeProducts[7]->myFighter;
    const auto after = [&fighter](const char* before, auto change) {
        fighter.team_info = before;
        change();
        EXPECT_EQ(DBMyFighter::create(fighter.my_fighterid).team_info, fighter.team_info);
        return fighter.team_info;
    };
    const auto join = [&] { fighter.addFighterInTeam(1, 3); };
    const auto leave = [&] { fighter.removeFighterFromTeam(2); };
    EXPECT_EQ(after("0", join), "1,1,3");
    EXPECT_EQ(after("1,1,2;2,1,5", join), "1,1,3;2,1,5");
    EXPECT_EQ(after("2,1,5;1,1", join), "2,1,5;1,1,3");
    EXPECT_EQ(after("0", leave), "2,0,-1");
    EXPECT_EQ(after("1,1,3;2,1,5", leave), "1,1,3;2,0,-1");
    EXPECT_EQ(fighter.getFighterOrder(1), 3);
    EXPECT_EQ(fighter.getFighterOrder(2), -1);
    EXPECT_EQ(DBMyFighter::getElementalValue(10, DBFighterInfo::create(TestIsland::charm)), 100);
}

TEST_F(DragonTest, IsFoundAndSorted) {
    addDragons({TestIsland::charm, TestIsland::wisp, TestIsland::ember, TestIsland::wisp});
    IslandRecords::activeProducts[2]->myProduct.my_level = 4;
    EXPECT_EQ(keysOf(ProductData::sortAllProductData(1)), "3 1 2 4 ");
    EXPECT_EQ(keysOf(ProductData::sortAllProductData(2)), "2 4 3 1 ");
    EXPECT_EQ(keysOf(ProductData::sortAllProductData(0)), "4 3 2 1 ");
    EXPECT_EQ(keysOf(ProductData::allActiveProductDataForElemental(7)), "1 2 4 ");
    EXPECT_EQ(keysOf(ProductData::allActiveProductData(7, 3)), "2 4 ");
    EXPECT_EQ(ProductData::getAvarageProductLevel(), 1);
    EXPECT_EQ(ProductData::getProductData(3), IslandRecords::activeProducts[2]);
    EXPECT_EQ(ProductData::getProductData(30), nullptr);
    EXPECT_EQ(ProductData::getProductDataIndex(TestIsland::wisp, 4), 3);
    EXPECT_EQ(ProductData::getProductDataIndex(TestIsland::charm, 4), -1);
    EXPECT_EQ(ProductData::getProductDataIndex(1, ProductData::sortAllProductData(0)), 2);

    ProductData::removeProductData(0, false);
    ProductData::removeProductData(7, false);
    EXPECT_EQ(keysOf(IslandRecords::activeProducts), "2 3 4 ");
    EXPECT_EQ(DBMyProduct::create(1).my_productid, 0);
}

TEST_F(DragonTest, DamagedSkillsAreRepaired) {
    addDragons({TestIsland::charm, TestIsland::wisp});
    const auto skillsAfterLoading = [](int dragon, const char* skills) {
        Databases::save.run("UPDATE my_fighter SET skills=? WHERE my_productid=?", std::string(skills),
                            dragon);
        return ProductData::create(dragon, true)->myFighter.skills;
    };
    EXPECT_EQ(skillsAfterLoading(1, "8003-4,8002-0,8001-0"), "8003-4,8002-0,8001-0");
    EXPECT_EQ(skillsAfterLoading(1, "8001-1,8002-0"), "8001-1,8002-0,8003-0");
    EXPECT_EQ(skillsAfterLoading(1, "0-1,8002-0,8003-0"), "8001-1,8002-0,8003-0");
    EXPECT_EQ(skillsAfterLoading(2, "8003-4,8002-0,8001-0"), "8001-1") << "its kind has none";
    EXPECT_EQ(DBMyFighter::create(1).skills, "8001-1,8002-0,8003-0");
    const auto skills = DBSkillInfo::unlockedSkillsOfFighter(1);
    ASSERT_EQ(skills.size(), 3u);
    EXPECT_EQ(skills[0].skill_name, "Fire Ball");
    EXPECT_EQ(skills[0].unlock_level + skills[1].unlock_level, 1);
}

TEST_F(DragonTest, OpponentsAreMadeForABattleAndGoAfterIt) {
    addDragons({TestIsland::charm});
    const auto opponent = ProductData::createOpponentFighterInDatabase(TestIsland::hidden, 3, 12, 2);
    ASSERT_TRUE(opponent);
    EXPECT_EQ(opponent->myProduct.my_productid, 0);
    EXPECT_EQ(opponent->myFighter.c1, "2");
    EXPECT_EQ(ProductData::createOpponentFighterInDatabase(12345, 3, 12, 2), nullptr);
    EXPECT_EQ(ProductData::getOpponentFighterList().size(), 1u);
    DBMyFighter::deleteOpponentDatabase();
    EXPECT_EQ(DBMyFighter::select("").size(), 1u);
}

TEST_F(DragonTest, GrowsWithEachLevelAndTier) {
    const auto kind = DBProductInfo::create(TestIsland::charm);
    const auto attackAt = [&](int level) {
        return FighterAttributes::create(kind, DBFighterInfo::create(TestIsland::charm), level).attack;
    };
    EXPECT_EQ(attackAt(1), 50);
    EXPECT_EQ(attackAt(11), 50 + 10 * 2) << "tier 0 holds ten levels gained";
    EXPECT_EQ(attackAt(12), 50 + 10 * 2 + 0 + 20);
    // Tier 1 always ends at level 25, even if the table has another value. In this test the levels above 25
    // add nothing, only the bonus of tier 2 does.
    EXPECT_EQ(attackAt(40), 50 + 10 * 2 + 15 * 20 + 200);
    EXPECT_EQ(DBFighterEvolve::create(2, 5).price, "4,80");
    EXPECT_EQ(DBFighterEvolve::create(7, 5).price, "");
    EXPECT_EQ(FighterAttributes::create({}, {}, 9).attack, 100);
}

TEST_F(DragonTest, KindsAreListedByLevelAndPricedInGems) {
    EXPECT_EQ(DBProductInfo::create(TestIsland::charm).price, "3,20;2,10");
    EXPECT_EQ(DBProductInfo::create(TestIsland::hidden).name, "Nobody");
    EXPECT_EQ(DBProductInfo::getProductInfo(TestIsland::hidden).productid, 0);
    EXPECT_EQ(DBProductInfo::getElementaLALLProducts(0, 0).size(), 3u);
    EXPECT_EQ(DBProductInfo::getElementaLALLProducts(7, 1).size(), 2u);
    EXPECT_TRUE(DBProductInfo::getElementalWithStarALLProducts(0, 0, 0).empty());
    EXPECT_EQ(DBProductInfo::todaysOfferProductWithLebel(5), TestIsland::wisp)
        << "the only one above 20 gems";
    EXPECT_EQ(DBProductInfo::todaysOfferProductWithLebel(-1), -1);
}

TEST_F(DragonTest, PricesOfLevelsEndAtTheLast) {
    DBMyProduct dragon;
    const auto priceAt = [&dragon](int level) {
        dragon.my_level = level;
        return dragon.getUpdatePrice();
    };
    EXPECT_EQ(priceAt(0), "2,0;1,0");
    EXPECT_EQ(priceAt(50), "2,7296;1,14008");
    EXPECT_EQ(priceAt(99), "2,134000;1,186000");
    EXPECT_EQ(priceAt(100), "2,134000;1,186000");
    PlayerState::bucksOnlyPrices = true;
    EXPECT_EQ(priceAt(1), "2,20");
}

}  // namespace
