// The player's progress when the save can't be written, the clock jumps, or the save contains unexpected
// data.
#include "engine/files/Settings.h"
#include "game/data/BuildingData.h"
#include "game/data/DBUserInfo.h"
#include "game/data/FarmData.h"
#include "game/data/ProductLandData.h"
#include "game/data/Trade.h"
#include "game/park/Farm.h"
#include "game/park/NewObject.h"
#include "tests/park/IslandGame.h"

namespace {

namespace Settings = engine::Settings;

constexpr int plainFarm = 101, berries = 1;  // berries grow for 30 s

class SaveTest : public IslandGame {
protected:
    static int saved(const char* sql) { return Databases::save.integer(sql); }
    static int savedCoins() { return saved("SELECT amount FROM resources WHERE resid=1"); }
    void buyFarm() {
        NewObject* farm = NewObject::create(IslandMode::placingBuilding, plainFarm);
        island()->addChild(farm);
        ASSERT_TRUE(farm->placeInView());
        pass(1);
        tap(*farm);
    }
};

TEST_F(SaveTest, ARewardAndItsMarkAreOneWrite) {
    const int coins = amount(ResourceId::coins), experience = PlayerState::currentUser->experience;
    Settings::setBool("owed", true);
    for (const bool succeeds : {false, true}) {
        const bool granted = Trade::grant("1,500;-1,7", {}, [&] {
            Settings::setBool("claimed", true);
            Settings::remove("owed");
            return succeeds;
        });
        EXPECT_EQ(granted, succeeds);
        for (int look = 0; look < 2; ++look) {
            EXPECT_EQ(amount(ResourceId::coins), coins + 500 * succeeds);
            EXPECT_EQ(PlayerState::currentUser->experience, experience + 7 * succeeds);
            EXPECT_EQ(Settings::getBool("claimed"), succeeds);
            EXPECT_EQ(Settings::has("owed"), !succeeds);
            if (look == 0) restartAfter(0);
        }
    }
    const int writes = saved("SELECT total_changes()");
    Settings::setBool("claimed", true);
    EXPECT_EQ(saved("SELECT total_changes()"), writes) << "an unchanged value is not written";
}

TEST_F(SaveTest, ARefusedFarmCostsNothing) {
    finishGoals();
    const int coins = amount(ResourceId::coins), experience = PlayerState::currentUser->experience;
    Databases::save.run(
        "CREATE TRIGGER refuse BEFORE INSERT ON my_farm BEGIN SELECT raise(ABORT, 'no'); END");
    buyFarm();
    EXPECT_TRUE(IslandRecords::farms.empty());
    EXPECT_EQ(savedCoins(), coins);
    EXPECT_EQ(PlayerState::currentUser->experience, experience);
    pass(2);
    EXPECT_EQ(player->expect(std::to_string(coins)), "");

    Databases::save.run("DROP TRIGGER refuse");
    buyFarm();
    ASSERT_EQ(IslandRecords::farms.size(), 1u);
    EXPECT_TRUE(IslandRecords::farms.front()->node);
    EXPECT_EQ(savedCoins(), coins - 1000);
}

TEST_F(SaveTest, AFullDiskIsToldAndNothingIsWrittenAfterIt) {
    const int coins = savedCoins();
    saved("PRAGMA max_page_count=1");
    EXPECT_FALSE(Trade::grant("1,500", {}, [] { Settings::setText("long", std::string(1'000'000, 'x')); }));
    EXPECT_FALSE(Trade::grant("1,500"));
    EXPECT_EQ(amount(ResourceId::coins), coins);
    pass(1);
    EXPECT_EQ(player->expect("Your game can't be saved"), "");
    player->tap(engine::Vec2{20, 1200});  // beside the alert
    EXPECT_TRUE(engine::Stage::ending());
    restartAfter(0);
    EXPECT_TRUE(Trade::grant("1,500"));
    EXPECT_EQ(savedCoins(), coins + 500);
}

TEST_F(SaveTest, WorkTakesItsTimeWhateverTheClockDoes) {
    buyFarm();
    const auto farm = []() -> Farm& { return *IslandRecords::farms.front()->node; };
    farm().startFarming(berries);
    restartAfter(-86400);
    EXPECT_LE(farm().secondsLeft(0), 30);
    restartAfter(10);
    EXPECT_LE(farm().secondsLeft(0), 20) << "no start begins the work anew";
    engine::WallClock::moveBy(-86400);
    EXPECT_LE(farm().secondsLeft(0), 30);
    pass(34);
    ASSERT_FALSE(farm().isSlotRunning(0));
    tap(farm());

    const auto secondsUntil2038 = static_cast<double>(INT32_MAX - engine::WallClock::now());
    engine::WallClock::moveBy(secondsUntil2038 - 10);
    farm().startFarming(berries);
    pass(20);
    // The call that the game makes when it starts.
    farm().setTimeProgreesBar(30, IslandRecords::farms.front()->myFarm.time_stamp, 0);
    EXPECT_NEAR(farm().secondsLeft(0), 10, 1);
}

TEST_F(SaveTest, AnInvalidSaveKeepsItsIsland) {
    const int objects = saved("SELECT count(*) FROM active_decor");
    for (const char* sql :
         {"DELETE FROM users", "DELETE FROM active_decor WHERE decorid=986", "DROP TABLE user_events",
          "UPDATE users SET level=2147483647, experience=-2147483648, active_screenid=-2147483648",
          "UPDATE my_products_land SET tilex=2147483647, tiley=9e18, "
          "last_time_coin_collection=-2147483648"}) {
        SCOPED_TRACE(sql);
        ASSERT_TRUE(Databases::save.run(sql));
        restartAfter(0);
        EXPECT_EQ(saved("SELECT count(*) FROM active_decor"), objects);
        EXPECT_TRUE(Databases::save.run("SELECT * FROM user_events"));
        EXPECT_EQ(IslandRecords::nurseries.size(), 1u);
        ASSERT_EQ(IslandRecords::productLands.size(), 1u);
        EXPECT_LE(IslandRecords::productLands.front()->myProductsLand.tilex, 10'000);
    }
}

TEST_F(SaveTest, ASecondCopyKeepsOut) {
    engine::FolderLock second;
    EXPECT_FALSE(second.take(home));
    player.reset();
    program.reset();
    EXPECT_TRUE(second.take(home));
    EXPECT_FALSE(Program({.headless = true, .home = home, .assets = ASSET_ROOT}).start());
}

}  // namespace
