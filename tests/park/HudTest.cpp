#include "engine/files/Settings.h"
#include "game/park/GameHud.h"
#include "tests/park/IslandGame.h"

namespace {

class HudTest : public IslandGame {};

TEST_F(HudTest, ATouchOnTheIslandBringsTheHiddenHudBack) {
    GameHud::hideGameHud();
    EXPECT_FALSE(game().hud->visible());
    EXPECT_EQ(player->drag({360, 900}, {300, 800}, 0.3f), "");
    EXPECT_FALSE(game().hud->visible()) << "the player looks around";
    pass(3);
    EXPECT_EQ(player->tap(engine::Vec2{360, 900}), "");
    EXPECT_TRUE(game().hud->visible());
    EXPECT_TRUE(game().overlayNode->children().empty());

    game().gameState = IslandMode::movingObject;
    GameHud::hideGameHud();
    EXPECT_TRUE(game().hud->visible()) << "not while a building is moved";
    game().gameState = IslandMode::normal;
}

TEST_F(HudTest, TheDayIsReportedOnceOnEachDay) {
    const auto lastReport = [] { return engine::Settings::getInt("lastTimeRetentionTimeStamp"); };
    const double toNoon = 3600. * (12 - engine::WallClock::localDate().tm_hour);
    restartAfter(toNoon);
    const int first = lastReport();
    EXPECT_GT(first, 0);
    restartAfter(toNoon + 60);
    EXPECT_EQ(lastReport(), first);
    restartAfter(toNoon + 86400);
    EXPECT_GT(lastReport(), first);
}

}  // namespace
