// Tests the rules of the campaigns, and that a victory is neither lost nor paid twice.
#include "desktop/Script.h"
#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/campaign/BattleStamina.h"
#include "game/campaign/ChosenTeam.h"
#include "game/campaign/FightWinLoose.h"
#include "game/campaign/TowerOblivion.h"
#include "game/data/DBUserInfo.h"
#include "game/data/ProductData.h"
#include "game/data/UnclaimedReward.h"
#include "game/goals/Goal.h"
#include "game/ui/RewardQueue.h"
#include "tests/park/IslandGame.h"

namespace {

class Campaign : public IslandGame {
protected:
    void play(const std::string& script) { ASSERT_EQ(Script::play(script, *program), ""); }
    static int currentBattle() { return MapData::getCurrentMapData(false)->currentBattleId(); }
    static BattleResult victory() {
        return {.mapData = MapData::getCurrentMapData(false), .isWon = true, .reward = "1,300"};
    }
    FightWinLoose* showVictory() {
        FightWinLoose* screen = FightWinLoose::create(victory(), nullptr);
        showOnHud(screen, FightWinLoose::hudZ);
        pass(0.5f);
        return screen;
    }
};

TEST_F(Campaign, StaminaComesBackByTheMinute) {
    EXPECT_TRUE(BattleStamina::isPuzzlePlayHealthAvailable()) << "a new player, before any bar was shown";
    const struct {
        int points, secondsAgo, pointsNow, secondsToNext;
    } cases[] = {{3, 150, 5, 30}, {5, 130, 7, 0}, {0, 59, 0, 1}, {29, 500, 29, 0}, {2, -5000, 2, 60}};
    for (const auto& each : cases) {
        BattleStamina::setHealthLife(each.points);
        BattleStamina::setLastTimeHealthRefill(getTime() - each.secondsAgo);
        BattleStamina::healthBarTimeSet();
        EXPECT_EQ(BattleStamina::getHealthLife(), each.pointsNow) << each.secondsAgo;
        EXPECT_EQ(BattleStamina::read().secondsToNext, each.secondsToNext) << each.secondsAgo;
        EXPECT_LE(BattleStamina::getLastTimeHealthRefill(), getTime());
    }
    BattleStamina::setHealthLife(5);
    BattleStamina::setLastTimeHealthRefill(getTime() - 30);
    BattleStamina::puzzlePlayHealthAdded(-1);
    EXPECT_EQ(BattleStamina::read().secondsToNext, 30) << "a fight doesn't begin the wait anew";
}

TEST_F(Campaign, StaminaComesBackAfter2038Too) {
    play("clock 2040-01-01 10:00");
    BattleStamina::healthBarTimeSet();
    BattleStamina::setHealthLife(2);
    play("clock +130");
    EXPECT_EQ(BattleStamina::read().points, 4);
}

TEST_F(Campaign, DragonsOfOldSavesThatShareAPlaceAllStayInTheTeam) {
    play("dragon Wisp 1\ndragon Ripple 1");
    const ProductData::List& dragons = ProductData::allActiveProductData();
    for (const auto& dragon : dragons) dragon->myFighter.addFighterInTeam(1, 2);
    const ChosenTeam team(BattleType::Campaign);
    for (const auto& dragon : dragons) EXPECT_EQ(std::ranges::count(team.places(), dragon), 1);
}

TEST_F(Campaign, TheMapRevealsOnlyTheCurrentBattle) {
    finishGoals();
    play("battle 4\ndragon Wisp 1");
    for (const int index : {2, 99, 3}) {
        engine::Settings::setBool("newBattleUnlocked", true);
        engine::Settings::setInt("newUnlockingBattleIndex", index);
        play("open 7\nwait 0.5");
        // While a battle is being revealed, its Fight button still has the size 0.
        EXPECT_EQ(Script::play("expect \"Fight\"", *program).empty(), index != 3) << index;
        play(
            "wait 2\nsetting newUnlockingBattleIndex 0\ntap start-battle\nuntil NewChooseTeam 1\n"
            "repeat 3\ntap close\nwait 0.5\nend");
        EXPECT_FALSE(engine::Settings::getBool("newBattleUnlocked"));
    }
}

TEST_F(Campaign, TheChestGameIsDecidedBeforeTheLevelRisesAndItsScreenCloses) {
    finishGoals();
    play("remote PGBoardInCampaignBattleType 3\nbattle 7");
    showVictory();
    play("refuse chest-1\ntap BtnClaim\nuntil gone FightWinLoose 4");
    showVictory();
    ASSERT_EQ(game().currentUser->level, 9);
    play("refuse BtnClaim\ntap chest-1\nwait 1");
    const int coins = amount(ResourceId::coins);
    play("tap BtnClaim\nuntil gone FightWinLoose 4");
    EXPECT_EQ(amount(ResourceId::coins), coins);
}

TEST_F(Campaign, TheLastBattleGivesItsLevelAndDragonOnce) {
    play("remote rescueMe 1\nbattle 100");
    ASSERT_TRUE(victory().storeVictory());
    EXPECT_EQ(game().currentUser->level, 101);
    const int levelRewards = game().currentUser->coins;
    ASSERT_TRUE(victory().storeVictory());
    EXPECT_EQ(currentBattle(), 100);
    EXPECT_EQ(game().currentUser->coins, levelRewards);
    EXPECT_EQ(RewardQueue::pendingRewards().size(), 1u);
}

TEST_F(Campaign, TheGoalOfABattleIsSavedWithItsVictory) {
    const auto isGoalOpen = [] {
        return std::ranges::any_of(Goal::sharedManager()->openGoals, [](const auto& goal) {
            return goal->type() == GoalType::winBattle && goal->key() == "1";
        });
    };
    ASSERT_TRUE(isGoalOpen());
    ASSERT_TRUE(victory().storeVictory());
    EXPECT_FALSE(isGoalOpen());
}

TEST_F(Campaign, AVictoryThatCantBeSavedLeavesNothingBehind) {
    Databases::save.run("CREATE TRIGGER refuse BEFORE UPDATE ON users BEGIN SELECT RAISE(ABORT, 'no'); END");
    const int coins = amount(ResourceId::coins);
    EXPECT_FALSE(victory().storeVictory());
    UnclaimedReward::claim();
    EXPECT_EQ(currentBattle(), 1);
    EXPECT_EQ(game().currentUser->level, 1);
    EXPECT_EQ(amount(ResourceId::coins), coins);
}

TEST_F(Campaign, TheRewardIsPaidOnceHoweverTheScreenEnds) {
    const struct {
        std::function<void(FightWinLoose&)> end;
        int coins;
    } ways[] = {{[](FightWinLoose& screen) { screen.buttonCallBack(ResultButton::claim); }, 300},
                {[](FightWinLoose& screen) { screen.claimDoubled(); }, 600},
                {[](FightWinLoose& screen) { screen.close(); }, 300}};
    for (const auto& way : ways) {
        FightWinLoose* screen = showVictory();
        const int before = amount(ResourceId::coins);
        way.end(*screen);
        way.end(*screen);
        pass(3);
        EXPECT_EQ(amount(ResourceId::coins) - before, way.coins);
        EXPECT_FALSE(FightWinLoose::sharedManager());
    }
}

TEST_F(Campaign, ABattleGoalLeadsToTheTeamButNeverTrapsThePlayer) {
    play("dragon Wisp 5\nsql \"UPDATE my_goal SET goal_status=3 WHERE goal_id<4\"");
    Goal::sharedManager()->findAllGoal();
    play(
        "open 7\nuntil NewChooseTeam 1\ntap close\nwait 1\nexpect MapDesign\ntap close\nwait 0.5\ntap close");
    play("set battle-healthlife 0\nopen 7\nuntil NextPuzzlePanel 1\ntap close\nexpect \"Battle Map\"");
}

TEST_F(Campaign, TheHandReplacesTheWeakestMemberOfAFullTeamByAStrongerDragon) {
    finishGoals();
    play("repeat 8\ndragon Wisp 3\nend\ndragon Blaze 8\nopen 7\nwait 2\ntap start-battle\nwait 1");
    play("repeat 5 until gone NewChooseTeam\nfollow\nwait 1\nend");  // one tap scrolls the list
    std::string levels;
    for (const auto& dragon : ProductData::getFighterList(static_cast<int>(BattleType::Campaign)))
        levels += std::to_string(dragon->myProduct.my_level);
    EXPECT_EQ(levels, "833333");
}

TEST_F(Campaign, TheTeamsListStaysWhileThePlayerMakesHisOwnChoice) {
    finishGoals();
    play("repeat 5\ndragon Wisp 3\nend\nrepeat 10\ndragon Blaze 8\nend\nopen 7\nwait 2");
    play("tap start-battle\nwait 1\ntap card-14\nwait 1\ntap card-13\nwait 1\ntap card-14");
    EXPECT_EQ(ProductData::getFighterList(static_cast<int>(BattleType::Campaign)).size(), 5u);
}

TEST_F(Campaign, TheTowerClimbsThroughTheStarsAndBeginsAgain) {
    const auto kinds = TowerOblivion::loadProductList();
    for (int level = 0; level < 10; ++level) EXPECT_EQ(kinds[level].star, level % 5 == 4 ? 2 : 1) << level;
    engine::Settings::setInt("OblivionLevel", 10);
    EXPECT_EQ(TowerOblivion::getResourcesRewardAmount(), "1,10000;2,0;-1,0;3,10;4,0");

    const int round = static_cast<int>(kinds.size());
    engine::Settings::setInt("OblivionLevel", round);
    TowerOblivion::loadBattleData();
    const auto opponents = ProductData::getOpponentFighterList();
    ASSERT_EQ(opponents.size(), 6u);
    EXPECT_EQ(opponents.back()->myFighter.productid, kinds.front().productid);
    EXPECT_EQ(opponents.back()->myFighter.fighter_level, round / 2 + 5);
}

TEST_F(Campaign, TheTowersStrongestKindsStayBehindButNeverBelowLevelOne) {
    const auto kinds = TowerOblivion::loadProductList();
    const int level = static_cast<int>(std::ranges::find(kinds, 5, &DBProductInfo::star) - kinds.begin());
    engine::Settings::setInt("OblivionLevel", level);
    EXPECT_EQ(TowerOblivion::getFighterLevel(), level / 2 - 5);
    EXPECT_EQ(TowerOblivion::fighterLevelAt(4, 5), 1);
}

}  // namespace
