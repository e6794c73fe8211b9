#include "engine/files/Settings.h"
#include "game/Panels.h"
#include "game/activities/RewardDoubleClaimPanel.h"
#include "game/data/ProductData.h"
#include "game/goals/DailyBonusRewardPanel.h"
#include "game/store/RewardCollectPanel.h"
#include "game/ui/VIPStatus.h"
#include "tests/park/IslandGame.h"

namespace Settings = engine::Settings;

namespace {

constexpr int wisp = 2808, ember = 2802;

class RewardTest : public IslandGame {
protected:
    static std::string queue() { return Settings::getText("RewardDetailsGacha"); }
    static int dragonsOf(int kind) {
        return static_cast<int>(ProductData::allActiveProductDataForProductId(kind).size());
    }
    // Waits for the end of the reveal, because only then it can be closed.
    void closeReveal() {
        EXPECT_EQ(player->until("OK", 30), "");
        EXPECT_EQ(player->tap("OK"), "");
        pass(0.1f);
    }
};

TEST_F(RewardTest, QueueKeepsItsOrderAndGivesBackOneOfEqualEntries) {
    RewardQueue::give({.resources = "1,100;2,50;1,100;4,0;3,5", .isShownLater = true});
    EXPECT_EQ(queue(), "1,100;2,50;1,100;3,5");
    EXPECT_TRUE(RewardQueue::removeRewardFromGacha(1, 100));
    EXPECT_EQ(queue(), "2,50;1,100;3,5");
    EXPECT_FALSE(RewardQueue::removeRewardFromGacha(4, 1));
    EXPECT_EQ(queue(), "2,50;1,100;3,5");

    Settings::setText("RewardDetailsGacha", "1;x;;2,50");
    EXPECT_EQ(RewardQueue::pendingRewards(), (std::vector<RewardQueue::Entry>{{2, 50}}));
}

TEST_F(RewardTest, AnInterruptedRevealComesAgainAndPaysOnce) {
    const int coins = amount(ResourceId::coins), wisps = dragonsOf(wisp), embers = dragonsOf(ember);
    EXPECT_EQ(player->reward(ResourceId::coins, 1200), "");
    RewardQueue::setCollectProductFromJigsaw(true);
    RewardQueue::give({.dragons = {wisp, ember}});
    pass(4);
    EXPECT_EQ(player->refuse("OK"), "");
    restartAfter(60);
    EXPECT_EQ(dragonsOf(wisp), wisps);

    loadStorePanel(Panel::rewardReveal);  // a second request doesn't open a second reveal
    closeReveal();
    EXPECT_EQ(queue(), "");
    EXPECT_EQ(amount(ResourceId::coins), coins + 1200);
    EXPECT_EQ(dragonsOf(wisp), wisps + 1);
    EXPECT_EQ(dragonsOf(ember), embers + 1);
    EXPECT_EQ(RewardQueue::getJigsawCollectedProductActiveId(wisp),
              ProductData::allActiveProductDataForProductId(wisp).back()->myProduct.my_productid);
    restartAfter(60);
    EXPECT_EQ(player->refuse("Reward"), "");
    EXPECT_EQ(dragonsOf(wisp), wisps + 1);
}

TEST_F(RewardTest, NoPanelAnnouncesARewardThatWasNotGranted) {
    EXPECT_EQ(RewardDoubleClaimPanel::create(ResourceId::coins, 100), nullptr);
    EXPECT_EQ(DailyBonusRewardPanel::create(ResourceId::bucks, 30), nullptr);
    RewardQueue::give({.resources = "1,100", .isShownLater = true});
    showOnHud(RewardDoubleClaimPanel::create(ResourceId::coins, 100));
    EXPECT_EQ(player->expect("+100"), "");
    EXPECT_EQ(queue(), "");
}

TEST_F(RewardTest, OnlyBoughtGemsAnnounceVIPPoints) {
    const auto announced = [this](const char* gems) {
        Settings::setText("vipPointsShow", "");
        RewardQueue::give({.resources = gems});
        closeReveal();
        return Settings::getText("vipPointsShow");
    };
    EXPECT_EQ(announced("3,50"), "");
    VIPStatus::setVIPPoint(20);
    EXPECT_EQ(announced("3,40"), "0,20") << "the first purchase brings its gems twice";
    EXPECT_EQ(announced("3,40"), "");
}

TEST_F(RewardTest, ADragonThatCantBeSavedStaysQueued) {
    const auto dragons = IslandRecords::activeProducts;
    RewardQueue::give({.dragons = {ember}, .isShownLater = true});
    Databases::save.run(
        "CREATE TRIGGER refuse BEFORE INSERT ON my_fighter BEGIN SELECT raise(ABORT, 'no'); END");
    EXPECT_TRUE(RewardQueue::collectReward(RewardQueue::pendingRewards()).empty());
    EXPECT_EQ(IslandRecords::activeProducts, dragons);
    Databases::save.run("DROP TRIGGER refuse");
    EXPECT_EQ(RewardQueue::collectReward(RewardQueue::pendingRewards()).size(), 1u);
    EXPECT_EQ(queue(), "");
}

}  // namespace
