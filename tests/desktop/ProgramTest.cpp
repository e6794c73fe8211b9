// Tests the program around the game: what is saved when it ends, and how fast time passes.
#include <chrono>

#include "game/data/Database.h"
#include "tests/park/IslandGame.h"

namespace {

class ProgramTest : public IslandGame {};

TEST_F(ProgramTest, ClosingTheGameLosesNothing) {
    EXPECT_EQ(player->give(ResourceId::coins, 7), "");
    pass(20);
    const int coins = amount(ResourceId::coins);
    program.reset();
    Database save;
    ASSERT_TRUE(save.open(home + "scores.sqlite", Database::Use::save));
    EXPECT_GE(save.integer("SELECT value FROM settings WHERE key = 'sessionDuration'"), 20);
    save.close();
    start();
    EXPECT_EQ(amount(ResourceId::coins), coins);
}

TEST_F(ProgramTest, WithAWindowTimePassesAsInReality) {
    program.reset();
    program = std::make_unique<Program>(ProgramOptions{.size = window, .home = home, .assets = ASSET_ROOT});
    ASSERT_TRUE(program->start());
    const auto begin = std::chrono::steady_clock::now();
    EXPECT_TRUE(program->play(0.5f));
    const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - begin;
    EXPECT_GE(passed.count(), 0.49);
}

}  // namespace
