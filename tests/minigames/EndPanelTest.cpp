// All ways to leave a game and its end panel.
#include "engine/files/Settings.h"
#include "game/minigames/frame/MinigameGameOver.h"
#include "game/minigames/frame/PlayerSelection.h"
#include "game/reporting/OwnAdPanel.h"
#include "tests/park/IslandGame.h"

namespace {

using EndPanel = IslandGame;

TEST_F(EndPanel, AVideoLeftEarlyPaysNothingAndLocksNobodyIn) {
    finishGoals();
    Settings::setInt("Minigame_Progress_", 2);
    const int coins = amount(ResourceId::coins);
    ASSERT_EQ(player->openPanel("MinigameGameOver"), "");
    pass(2.2f);
    ASSERT_EQ(player->tap("BtnClaim2x"), "");
    ASSERT_TRUE(StorePanel::findOpen<OwnAdPanel>());
    StorePanel::findOpen<OwnAdPanel>()->close();
    pass(3);
    EXPECT_EQ(amount(ResourceId::coins), coins);
    ASSERT_EQ(player->tap("BtnClaim"), "");
    pass(4);
    EXPECT_EQ(amount(ResourceId::coins), coins + 1000);
    EXPECT_TRUE(StorePanel::findOpen<PlayerSelection>());
}

TEST_F(EndPanel, TheCountsGoRound) {
    for (int expected : {2, 3, 1}) {
        MinigameGameOver::showCrossCallbackAd();
        EXPECT_EQ(Settings::getInt("Minigame_CrossCount"), expected);
    }
    Settings::setInt("Minigame_Progress_", 999);
    PlayerSelection::updateMinigameProgress();
    EXPECT_EQ(PlayerSelection::getMinigameProgress(), 0);
}

}  // namespace
