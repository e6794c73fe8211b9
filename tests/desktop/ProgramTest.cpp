// The program around the game: what it leaves behind when it ends, and how it keeps time.
#include <chrono>

#include "engine/files/Settings.h"
#include "tests/park/IslandGame.h"

namespace {

class ProgramTest : public IslandGame {};

TEST_F(ProgramTest, WhoClosesItLosesNothing) {
    EXPECT_EQ(player->give(ResourceId::coins, 7), "");
    pass(20);
    const int coins = amount(ResourceId::coins);
    program.reset();
    engine::Settings::open(home + "/settings.sqlite");
    EXPECT_GE(engine::Settings::getInt("sessionDuration"), 20);
    engine::Settings::close();
    start();
    EXPECT_EQ(amount(ResourceId::coins), coins);
}

TEST_F(ProgramTest, WithAWindowTimeIsReal) {
    program.reset();
    program = std::make_unique<Program>(ProgramOptions{.size = window, .home = home, .assets = ASSET_ROOT});
    ASSERT_TRUE(program->start());
    const auto begin = std::chrono::steady_clock::now();
    EXPECT_TRUE(program->play(0.5f));
    const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - begin;
    EXPECT_GE(passed.count(), 0.49);
}

}  // namespace
