#include "GameFolder.h"
#include "desktop/Player.h"
#include "game/data/Resources.h"
#include "game/goals/DailyBonusRewardPanel.h"
#include "game/goals/MessageRewards.h"

namespace {

class WelcomeBackTest : public GameFolder {
protected:
    WelcomeBackTest() { addPackagedDatabases(); }
};

TEST_F(WelcomeBackTest, ARewardMessageDuringLoadingIsOfferedOnTheIsland) {
    ProgramOptions options;
    options.headless = true;
    options.home = home();
    options.assets = assets();
    options.size = {720, 1280};
    Program program(options);
    ASSERT_TRUE(program.start());
    MessageRewards* rewards = MessageRewards::sharedManager();
    rewards->onFirebaseMessagingParamsReceived("firebase=reward&gem=40");

    Player player(program);
    ASSERT_EQ(player.wait(8), "");
    ASSERT_EQ(player.refuse("Welcome Back!"), "");
    rewards->onFirebaseMessagingRewardCollected();
    ASSERT_EQ(player.until("Welcome Back!", 1), "");
    const int gems = Resources::sharedManager()->amountOfResource(ResourceId::bucks);
    EXPECT_EQ(player.tap("Collect"), "");
    EXPECT_EQ(player.wait(1), "");
    EXPECT_EQ(player.refuse("Welcome Back!"), "");
    EXPECT_EQ(Resources::sharedManager()->amountOfResource(ResourceId::bucks), gems + 40);
    ASSERT_EQ(player.expect("You got 40 Gems!"), "");
    StorePanel::findOpen<DailyBonusRewardPanel>()->close();

    rewards->onFirebaseMessagingParamsReceived("firebase=reward&dragon=2866");
    EXPECT_EQ(player.until("We've got a special gift*", 1), "");
}

}  // namespace
