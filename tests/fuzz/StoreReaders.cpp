// The readers of the store's catalogue and of the battle pass's season, for the mutation test.
#include "engine/files/Files.h"
#include "game/app/ValueMapFromJSON.h"
#include "game/battlepass/RoyalPassSeason.h"
#include "game/data/ResourceList.h"
#include "game/start/PlayerStart.h"
#include "game/store/StoreCatalogue.h"
#include "tests/fuzz/Reader.h"

namespace {

std::string catalogueSeed() {
    engine::Files::setAssetRoot(ASSET_ROOT);
    EXPECT_TRUE(PlayerStart::initializeDatabase());  // the catalogue looks up its dragons there
    return R"({"pack1":"Pack,4.99,800-20000-500-2801-50,pack,9.99,400-10000-250-2801-25,0,0",)"
           R"("bucks1":"Gems,4.99,500,bucks,9.99,250,1,1"})";
}

// Reads the text both as packaged catalogue and as remote changes. The game must be able to show and grant
// all units that remain.
void readCatalogue(const std::string& json) {
    const engine::ValueMap texts = ValueMapFromJSON::getValueMapFromJsonString(json);
    StoreCatalogue catalogue(texts, texts);
    for (const InAppUnit* unit : catalogue.all()) {
        EXPECT_GE(unit->offerPercentage(), 0);
        const auto rewards = ResourceList(unit->rewardList);
        EXPECT_FALSE(rewards.empty()) << unit->rewardList;
        for (const auto& [resource, amount] : rewards)
            EXPECT_TRUE(resource >= 1 && resource <= 4 && amount >= 0 && amount < 1 << 30)
                << unit->rewardList;
    }
}

constexpr const char* seasonSeed =
    R"({"RewardProdutId":3101,"RoyalPassData":[)"
    R"({"level":2,"pass_value":10,"reward_type":1,"reward_Value":"5000","free_pass_reward_type":-1},)"
    R"({"level":1,"pass_value":0,"reward_type":1,"reward_Value":"500","free_pass_reward_type":3,)"
    R"("free_pass_reward_value":"5"}],"RoyalPassGoalData":{"RoyalPassDailyGoal":[)"
    R"({"goalid":1,"goal_title":"Win","goal_type":1001,"goal_step":3,"reward_Value":5}]}})";

// No reward may be negative, or overflow when doubled by a video.
void readSeason(const std::string& json) {
    const RoyalPassSeason season = RoyalPassSeason::read(ValueMapFromJSON::getValueMapFromJsonString(json));
    const auto isReward = [](int value) { return value >= 0 && value < 1 << 30; };
    for (const RoyalPassData& level : season.royalPassData)
        for (const PassReward& reward : {level.premiumReward, level.freeReward})
            EXPECT_TRUE(!reward.isResource() || isReward(reward.value)) << reward.value;
    for (const RoyalPassGoalData& goal : season.dailyGoalData) EXPECT_TRUE(isReward(goal.rewardValue));
    EXPECT_GE(season.getTotalReward(PassReward::coins), 0);
    if (const int index = season.levelInProgress(5); index >= 0) {
        const float percentage = season.percentTowards(index, 5);
        EXPECT_TRUE(percentage >= 0 && percentage <= 100) << percentage;
    }
}

const Reader readers[] = {
    {"catalogue", catalogueSeed, readCatalogue},
    {"season", [] { return std::string(seasonSeed); }, readSeason},
};

}  // namespace

INSTANTIATE_TEST_SUITE_P(Store, ReaderMutation, testing::ValuesIn(readers),
                         [](const auto& reader) { return std::string(reader.param.name); });
