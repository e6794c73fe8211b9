// The chances and times of breeding, summoning and fusion, and how their records and recipes are read.
#include <algorithm>

#include "game/data/Breeding.h"

#include <array>

#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/data/RandomDragon.h"
#include "game/data/RunningFusion.h"
#include "game/goals/DBSummonInfo.h"
#include "game/market/DragonCare.h"
#include "game/market/FusionRecipe.h"
#include "game/park/BreedLab.h"
#include "game/park/Product.h"
#include "tests/park/IslandGame.h"

namespace {

constexpr int ripple = 2801, monsoon = 2990;  // a Monsoon takes eight hours

class BreedingTest : public IslandGame {
protected:
    static ProductData::Pointer addDragon(int kind, int level) {
        EXPECT_TRUE(ProductData::createProductInDatabase(kind, false, level, ""));
        return ProductData::allActiveProductData().back();
    }
};

TEST_F(BreedingTest, StarsComeWithTheirChances) {
    constexpr const char* basic = "56,34,8.5,1.45,0.05";
    for (const auto& [roll, stars] : {std::pair{5599, 1}, {5600, 2}, {9849, 3}, {9994, 4}, {9995, 5}})
        EXPECT_EQ(RandomDragon::starsOfRoll(basic, roll), stars) << roll;

    PlayerState::currentUser->level = 100;
    engine::Random::seed(7);
    const ProductData& parent = *ProductData::allActiveProductData().front();
    const DBSummonInfo pack = DBSummonInfo::create(3);
    constexpr int draws = 4000;
    std::array<double, 5> bred{}, summoned{};
    for (int i = 0; i < draws; ++i) {
        bred.at(DBProductInfo::getProductInfo(Breeding::of(parent, parent).result).star - 1) += 100.0 / draws;
        const auto kind =
            DBProductInfo::getProductInfo(*RandomDragon::kind(pack.starChances, pack.elementId));
        ASSERT_EQ(kind.element, 2);
        summoned.at(kind.star - 1) += 100.0 / draws;
    }
    const std::array<double, 5> breedChances{56, 34, 8.5, 1.45, 0.05}, summonChances{34, 32, 31, 2, 1};
    for (size_t i = 0; i < bred.size(); ++i) {
        EXPECT_NEAR(bred[i], breedChances[i], i < 3 ? 2.5 : 0.7) << i;
        EXPECT_NEAR(summoned[i], summonChances[i], i < 3 ? 2.5 : 0.7) << i;
    }
}

TEST_F(BreedingTest, RecordsOfAllVersionsGiveTheTimeLeft) {
    const std::string now = std::to_string(getTime());
    const struct {
        std::string record;
        int seconds;  // -1: no breeding
    } cases[] = {{"1-1-2-" + now, 36000},
                 {"2-1-2-" + now, 7200},
                 {"9-1-2-" + now, 36000},
                 {"1-1-2-" + now + "-2990", 28800},
                 {"1-1-2-" + now + "-7", 36000},
                 {"1-1-2", -1},
                 {"1-1-2-3-4-5", -1}};
    for (const auto& [record, seconds] : cases) {
        engine::Settings::setText("lastTimeBreed", record);
        const auto breeding = Breeding::running();
        EXPECT_EQ(breeding ? breeding->secondsLeft() : -1, seconds) << record;
    }
}

TEST_F(BreedingTest, AVideoLeavesHalfTheTime) {
    Breeding breeding{.start = nowMinus(28800 - 7201), .result = monsoon};
    breeding.halve();
    EXPECT_EQ(breeding.secondsLeft(), 3601);
    EXPECT_EQ(breeding.getBucksForInstant(), 11);

    // The same after 2038, and for a start in the future because the clock was set back.
    engine::WallClock::moveBy(20.0 * 365 * 86400);
    RunningFusion fusion{monsoon, getTime() + 90000};
    fusion.halve();
    fusion.save();
    ASSERT_TRUE(RunningFusion::running());
    EXPECT_EQ(RunningFusion::running()->secondsLeft(), 14400);
    EXPECT_EQ(fusion.getBucksForInstant(), 40);
}

TEST_F(BreedingTest, AClockSetBackAddsNoTime) {
    constexpr int eightHours = 28800, hour = 3600;
    Breeding{.start = getTime(), .result = monsoon}.save();
    RunningFusion{monsoon, getTime()}.save();
    const auto expectLeft = [](int seconds) {
        ASSERT_TRUE(Breeding::running() && RunningFusion::running());
        EXPECT_EQ(Breeding::running()->secondsLeft(), seconds);
        EXPECT_EQ(RunningFusion::running()->secondsLeft(), seconds);
    };
    engine::WallClock::moveBy(-24 * hour);
    expectLeft(eightHours);
    engine::WallClock::moveBy(hour);
    expectLeft(eightHours - hour);
}

TEST_F(BreedingTest, SellingOneParentSendsTheOtherHome) {
    const auto housed = ProductData::allActiveProductData().front(), sold = addDragon(ripple, 11);
    const auto isSeenAtHome = [&] { return housed->node->children().front()->visible(); };
    Breeding::of(*housed, *sold).save();
    BreedLab::showBreeding();
    EXPECT_FALSE(isSeenAtHome());
    ASSERT_TRUE(DragonCare::sell(*addDragon(ripple, 1)));
    EXPECT_TRUE(Breeding::running());
    ASSERT_TRUE(DragonCare::sell(*sold));
    EXPECT_FALSE(Breeding::running());
    EXPECT_TRUE(isSeenAtHome());
}

TEST_F(BreedingTest, EarlierSlotsOfARecipeTakeTheLowerLevels) {
    const auto high = addDragon(ripple, 9), low = addDragon(ripple, 2), middle = addDragon(ripple, 5);
    DBProductInfo target = DBProductInfo::create(monsoon);
    target.fusion_recipe = "2801-9-1-2;2801-9-1-2;1-1-1-1;2830-1-1";
    const FusionRecipe::Slots recipe = FusionRecipe::filled(target);
    ASSERT_EQ(recipe.size(), 4u);
    EXPECT_EQ(recipe[0].chosen, (ProductData::List{low, middle}));
    EXPECT_EQ(recipe[1].chosen, ProductData::List{high});
    EXPECT_FALSE(recipe[1].isFull());
    EXPECT_EQ(recipe[2].productId, 2808);
    EXPECT_EQ(recipe[3].productId, 0);

    const auto targets = FusionRecipe::targets(0);
    EXPECT_TRUE(std::ranges::is_sorted(targets, std::greater{}, [](const auto& each) {
        return static_cast<float>(each.satisfied) / static_cast<float>(each.total);
    }));
    EXPECT_EQ(std::ranges::count(targets, monsoon, [](const auto& each) { return each.kind.productid; }), 1);
    addDragon(monsoon, 1);
    for (const auto& each : FusionRecipe::targets(0)) EXPECT_NE(each.kind.productid, monsoon);
}

}  // namespace
