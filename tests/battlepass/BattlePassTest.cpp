#include "game/app/ValueMapFromJSON.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/data/DBUserInfo.h"
#include "tests/park/IslandGame.h"

namespace {

constexpr int hour = 3600, day = 24 * hour;

class BattlePass : public IslandGame {
protected:
    BattlePass() {
        pass(1);
        PlayerState::currentUser->updateLevel(3, false);
    }
    static RoyalPassManager& manager() { return *RoyalPassManager::sharedManager(); }
};

TEST_F(BattlePass, AGoalCountsItsOwnReportsAndPaysOnce) {
    RoyalPassGoalData &coins = manager().dailyGoalData[0], &water = manager().weeklyGoalData[3];
    RoyalPassManager::checkGoalComplition(PassGoalType::elementLevelUp, 1, water.goalProduct + 1);
    RoyalPassManager::checkGoalComplition(PassGoalType::elementLevelUp, 1, water.goalProduct);
    EXPECT_EQ(water.goalProgress, 1);
    RoyalPassManager::checkGoalComplition(PassGoalType::habitatCoins, coins.goalStep - 1);
    EXPECT_FALSE(manager().claimGoal(coins));
    RoyalPassManager::checkGoalComplition(PassGoalType::habitatCoins, 700);
    EXPECT_EQ(coins.goalProgress, coins.goalStep);
    EXPECT_TRUE(manager().claimGoal(coins));

    restartAfter(hour);
    EXPECT_FALSE(manager().claimGoal(manager().dailyGoalData[0]));
    EXPECT_EQ(RoyalPassManager::getRoyalPassCoin(), manager().dailyGoalData[0].rewardValue);
    restartAfter(3 * day + 5 * hour);
    EXPECT_EQ(manager().dailyGoalData[0].goalProgress, 0);
    EXPECT_NEAR(manager().dailyTimeLeft, 19 * hour, hour + 60);
    EXPECT_EQ(manager().weeklyGoalData[3].goalProgress, 1);
}

TEST_F(BattlePass, ARewardIsGrantedOnceAndOnlyWhenItIsDue) {
    const int food = amount(ResourceId::foods);
    EXPECT_FALSE(manager().claimReward(1, PassTrack::free, false));
    EXPECT_FALSE(manager().claimReward(0, PassTrack::premium, false));
    EXPECT_TRUE(manager().claimReward(0, PassTrack::free, false));
    EXPECT_FALSE(manager().claimReward(0, PassTrack::free, true));
    restartAfter(0);
    EXPECT_TRUE(RoyalPassManager::isIntroductionDue());
    EXPECT_FALSE(manager().claimReward(0, PassTrack::free, false));
    EXPECT_EQ(amount(ResourceId::foods), food + manager().royalPassData[0].freeReward.value);
}

TEST(PassSeason, ADamagedFileGivesWhatCanBeRead) {
    const auto read = [](const char* text) {
        return RoyalPassSeason::read(ValueMapFromJSON::getValueMapFromJsonString(text));
    };
    for (const char* text :
         {"", "{\"RoyalPassData\": [", R"({"RoyalPassData": 3, "RoyalPassGoalData": [1]})"})
        EXPECT_EQ(read(text).levelInProgress(10), -1) << text;
    const auto season = read(R"({"RoyalPassData": [{"level": 2, "pass_value": 50}, 7, {"level": 1}]})");
    ASSERT_EQ(season.royalPassData.size(), 2u);
    EXPECT_EQ(season.levelInProgress(20), 1);
    EXPECT_EQ(season.percentTowards(1, 20), 40);
}

TEST(PassSeason, TimesShowTheirTwoLargestUnits) {
    for (const auto& [seconds, text] :
         {std::pair{90061, "1d1h"}, {86430, "1d30s"}, {3725, "1h2m"}, {120, "2m0s"}, {59, "59s"}})
        EXPECT_EQ(RoyalPassManager::getFullTimeString(seconds), text);
}

}  // namespace
