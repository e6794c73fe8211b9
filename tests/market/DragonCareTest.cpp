// The prices and results of feeding, evolving and selling. A refused write must change nothing.
#include "game/market/DragonCare.h"

#include "game/data/Databases.h"
#include "game/data/ProductData.h"
#include "tests/park/IslandGame.h"

namespace {

class DragonCareTest : public IslandGame {
protected:
    DragonCareTest() {
        finishGoals();
        Resources::sharedManager()->addResource("1,900000;2,900000;3,900");
    }
    static ProductData& dragonAt(int level, int tier) {
        ProductData& dragon = *ProductData::allActiveProductData().front();
        dragon.myProduct.my_level = level;
        dragon.myProduct.my_tier = tier;
        dragon.myProduct.cost = "0";
        dragon.setUpdateInfo();
        return dragon;
    }
    static std::vector<int> purse() { return {amount(1), amount(2), amount(3)}; }
};

TEST_F(DragonCareTest, OnlyTheStepThatIsDueCanBeTaken) {
    const struct {
        int level, tier;
        bool feeds, evolves;
        const char* refund;
    } cases[] = {{1, 0, true, false, "2,100"},
                 {10, 0, false, true, "2,360"},
                 {25, 1, false, true, "2,4320;3,9"},
                 {26, 2, true, false, "2,6240;3,57"},
                 {60, 3, false, false, "2,76560;3,81"}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.level);
        EXPECT_EQ(DragonCare::refund(dragonAt(each.level, each.tier)).list().text(), each.refund);
        ProductData& dragon = dragonAt(each.level, each.tier);
        EXPECT_EQ(DragonCare::levelUp(dragon, DragonCare::levelUpPrice(dragon)), each.feeds);
        EXPECT_EQ(DragonCare::evolve(dragonAt(each.level, each.tier)), each.evolves);
    }
}

TEST_F(DragonCareTest, ASaleGivesBackAShareOfWhatWasPaid) {
    ProductData& dragon = dragonAt(25, 1);
    dragon.myProduct.cost = "3,5";
    EXPECT_EQ(DragonCare::refund(dragon).gems, 3) << "it was cheaper then";
    ASSERT_TRUE(DragonCare::evolve(dragon));
    EXPECT_EQ(DragonCare::refund(dragon).gems, 51) << "of 5 and 80";
}

TEST_F(DragonCareTest, ARefusedWriteCostsNothingAndLeavesTheDragon) {
    for (const std::string change : {"UPDATE", "DELETE"})
        ASSERT_TRUE(Databases::save.run("CREATE TEMP TRIGGER no_" + change + " BEFORE " + change +
                                        " ON my_fighter BEGIN SELECT RAISE(ABORT, 'refused'); END"));
    const std::vector<int> before = purse();
    ProductData& dragon = dragonAt(9, 0);
    const int power = dragon.myFighter.power;
    EXPECT_FALSE(DragonCare::levelUp(dragon, DragonCare::levelUpPrice(dragon)));
    EXPECT_EQ(dragon.myProduct.my_level, 9);
    EXPECT_FALSE(DragonCare::evolve(dragonAt(10, 0)));
    EXPECT_EQ(dragon.myProduct.my_tier, 0);
    EXPECT_FALSE(DragonCare::sell(dragon));
    EXPECT_EQ(ProductData::getObjectAtIndex(dragon), 0);
    EXPECT_EQ(dragon.myFighter.power, power);
    EXPECT_EQ(purse(), before);
}

}  // namespace
