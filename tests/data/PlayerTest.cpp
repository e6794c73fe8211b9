// The player's resources and levels.

#include <gtest/gtest.h>

#include <climits>
#include <thread>

#include "engine/core/Ref.h"
#include "game/app/GameApplication.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"
#include "tests/data/TestIsland.h"

namespace {

class PlayerTest : public testing::Test {
protected:
    // Returns the saved "coins,food,gems,evolution material".
    static std::string savedAmounts() {
        std::string amounts;
        for (int id = 1; id <= 4; ++id)
            amounts += (id > 1 ? "," : "") + std::to_string(DBResourceInfo::create(id).amount);
        return amounts;
    }

    TestIsland island;
    Resources& resources = *Resources::sharedManager();
};

TEST_F(PlayerTest, GrantsAndPaysListsAndSavesThemAtOnce) {
    resources.addResource("1,500;3,10;-1,20");
    EXPECT_EQ(savedAmounts(), "1500,50,30,5");
    EXPECT_EQ(DBUserInfo::create(1).experience, 20);
    resources.addResourceDouble("2,5");
    resources.addResourceMultiplied("4,1;;nonsense;2", 3);
    EXPECT_EQ(savedAmounts(), "1500,60,30,8");
    resources.addResourceForBuy("-1,10;1,50");
    EXPECT_EQ(savedAmounts(), "1450,60,30,8");
    EXPECT_EQ(DBUserInfo::create(1).experience, 30) << "experience in a price is earned";
    resources.addResource(ResourceId::coins, INT_MAX, true);
    EXPECT_EQ(resources.amountOfResource(ResourceId::coins), INT_MAX) << "wealth doesn't turn into debt";
}

TEST_F(PlayerTest, AShortageIsNoticedAndTakesNothing) {
    const GameApplication application;  // the alert gets its size from the application
    for (const bool show : {false, true}) {
        EXPECT_TRUE(resources.checkResourceAvailable(ResourceId::coins, 1000, show));
        EXPECT_FALSE(resources.checkResourceAvailable(ResourceId::coins, 1001, show));
        EXPECT_TRUE(resources.checkResourceAvailable("1,1000;3,20", show));
        EXPECT_TRUE(resources.checkResourceAvailable("1,400;3,20;1,600", show));
        EXPECT_FALSE(resources.checkResourceAvailable("1,400;3,20;1,601", show));
        EXPECT_FALSE(resources.checkResourceAvailable("1,1000;3,21", show));
    }
    EXPECT_TRUE(resources.checkResourceAvailable(999, 0, true));
    engine::ReleasePool::drain();  // frees the alert, as the end of a frame does
    EXPECT_EQ(savedAmounts(), "1000,50,20,5");
}

TEST_F(PlayerTest, SeesWhatAnUpdateDidToTheSave) {
    EXPECT_EQ(resources.amountOfResource(201), 0);
    Databases::save.run("INSERT INTO resources (resid, res_name, amount) VALUES (201,'token',7)");
    EXPECT_EQ(resources.getResourceInfo(201).res_name, "token");
    resources.loadData();
    EXPECT_EQ(resources.amountOfResource(201), 7);
}

TEST_F(PlayerTest, GrantsOfTwoThreadsAddUp) {
    const auto grant = [this] {
        for (int i = 0; i < 200; ++i) resources.addResource(ResourceId::coins, 1, false);
    };
    std::thread other(grant);
    grant();
    other.join();
    EXPECT_EQ(savedAmounts(), "1400,50,20,5");
}

TEST(RewardTest, ReadsLists) {
    EXPECT_EQ(RewardData::create("1,100;1,250").coins, 250);
    EXPECT_EQ(RewardData::create("4,10").coins, 10);
    const auto reward = RewardData::create("2,5;-1,30;3,x;7");
    EXPECT_EQ(reward.foods, 5);
    EXPECT_EQ(reward.experience, 30);
    EXPECT_EQ(reward.coins + reward.bucks, 0);
    EXPECT_EQ(RewardData::resourceReward("1,5;1,7").size(), 2u);
    EXPECT_EQ(Resources::getAmountResource("1,5;1,7", 1), 7);
    EXPECT_TRUE(RewardData::resourceReward("").empty());
}

TEST_F(PlayerTest, ALevelIsReachedWithItsRewards) {
    TestIsland::user().updateLevel(3, true);
    const auto user = DBUserInfo::create(1);
    EXPECT_EQ(user.level, 3);
    EXPECT_EQ(user.coins, 200);
    EXPECT_EQ(user.bucks, 2);
    EXPECT_EQ(savedAmounts(), "1000,160,20,5") << "level 3 brings food";
}

TEST_F(PlayerTest, ExperienceFillsTheBarOfTheLevel) {
    const auto bar = [](int level, int experience) {
        DBUserInfo& user = TestIsland::user();
        user.level = level;
        user.experience = experience;
        user.updateDatabase(false);
        return std::to_string(user.levelExperience) + "/" + std::to_string(user.levelExperienceSpan);
    };
    EXPECT_EQ(bar(1, 5), "5/20");
    EXPECT_EQ(bar(2, 25), "5/40");
    EXPECT_EQ(bar(4, 130), "10/60") << "beyond the last level";
    EXPECT_EQ(bar(4, 140), "20/60") << "and it stays so";
}

TEST_F(PlayerTest, TheLevelFollowsTheCampaignOrTheExperience) {
    resources.addResource("-1,70");
    EXPECT_EQ(DBUserInfo::create(1).level, 1);
    PlayerState::levelsFollowCampaign = false;
    resources.addResource("-1,1");
    EXPECT_EQ(TestIsland::user().level, 3);
    EXPECT_EQ(DBUserInfo::create(1).level, 3);
    EXPECT_EQ(DBUserInfo::create(1).coins, 200);
}

}  // namespace
