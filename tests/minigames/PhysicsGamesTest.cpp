// The pin games and the bridge at slow and fast frame rates, with a second finger, and closed while things
// fall.
#include "game/minigames/frame/MinigameGameOver.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "tests/minigames/MinigameTest.h"

namespace {

class PhysicsGames : public MinigameTest, public testing::WithParamInterface<float> {
protected:
    static void touch(const std::string& name) {
        const Vec2 place = placeOf(name);
        TouchDispatcher::began(0, place);
        TouchDispatcher::ended(0, place);
    }
    // Drags a brick, which hangs above the finger, to a slot. A second finger makes the same movement.
    static void dropBricks(const std::string& slot, const std::string& brick = "brick-1") {
        const Vec2 start = placeOf(brick), finger = placeOf(slot) - scaled(0, 75);
        for (int id : {0, 1}) TouchDispatcher::began(id, start);
        for (int id : {1, 0}) TouchDispatcher::ended(id, finger);
    }
};

TEST_P(PhysicsGames, EveryPinLevelIsWon) {
    const std::vector<std::string> solutions[] = {{"pin-0"}, {"pin-0", "pin-1"}, {"pin-2", "pin-1", "pin-0"},
                                                  {"pin-1"}, {"pin-2"},          {"key4", "key1"}};
    int wins = 0;
    for (const auto& pins : solutions) {
        PlayerSelection::loadMinigame(MinigameId::pullThePin);
        for (const std::string& pin : pins) {
            play(1, GetParam());
            touch(pin);
        }
        play(2.5f, GetParam());
        ASSERT_EQ(PlayerSelection::getMinigameProgress(), ++wins);
        closePanels();
    }
}

TEST_P(PhysicsGames, ASecondFingerSpendsNoBrick) {
    Settings::setInt("BridgeCroossLevel", 1);
    ASSERT_EQ(player->openPanel("BridgeCross"), "");
    dropBricks("slot-0");
    ASSERT_FALSE(find(*StorePanel::findOpen<Minigame>(), "go"));
    dropBricks("slot-1");
    touch("go");
    play(4.3f, GetParam());
    EXPECT_EQ(Settings::getInt("BridgeCroossLevel"), 2);
}

TEST_P(PhysicsGames, TheDragonWalksAllTheWayOverTheBridge) {
    ASSERT_EQ(player->openPanel("BridgeCross"), "");
    dropBricks("slot-0");
    touch("go");
    play(2.1f, GetParam());
    EXPECT_GT(placeOf("player").x, placeOf("slot-0").x + scaled(150));
}

TEST_P(PhysicsGames, ClosingWhileThingsFallDoesNoHarm) {
    Settings::setInt("BridgeCroossLevel", 4);
    const auto closeAfter = [](float seconds) {
        play(seconds, GetParam());
        closePanels();
        play(3, 10);
        EXPECT_FALSE(StorePanel::findOpen<StorePanel>());
    };
    for (float seconds : {0.f, 0.7f}) {
        ASSERT_EQ(player->openPanel("PullThePinLevels"), "");
        touch("pin-0");
        closeAfter(seconds);
        ASSERT_EQ(player->openPanel("PullThePin"), "");
        touch("key3");
        closeAfter(seconds);
        ASSERT_EQ(player->openPanel("BridgeCross"), "");
        for (const char* slot : {"slot-0", "slot-1", "slot-5"}) dropBricks(slot, "brick-0");
        dropBricks("slot-3", "brick-6");
        dropBricks("slot-4", "brick-7");
        touch("go");
        closeAfter(seconds);
    }
    EXPECT_EQ(PlayerSelection::getMinigameProgress(), 0);
}

INSTANTIATE_TEST_SUITE_P(FramesASecond, PhysicsGames, testing::Values(30.f, 120.f));

}  // namespace
