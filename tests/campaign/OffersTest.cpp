// The payments of the idle reward, the chests and the result screen's offers, and when they are offered.
#include "desktop/Script.h"
#include "engine/files/Settings.h"
#include "game/battle/BttleDetails.h"
#include "game/battle/IdleReward.h"
#include "game/campaign/BoxPrize.h"
#include "game/campaign/ChestAdsPopUp.h"
#include "game/campaign/FightWinLoose.h"
#include "tests/park/IslandGame.h"

namespace {

class Offers : public IslandGame {
protected:
    void play(const std::string& script) { ASSERT_EQ(Script::play(script, *program), ""); }
    void showTournamentVictory() {
        const int tournament = static_cast<int>(BattleType::Tournament);
        const auto record = MapData::create(DBBattleInfo::create(tournament).map_id, tournament);
        showOnHud(FightWinLoose::create({.mapData = record, .isWon = true, .reward = "1,300"}, nullptr),
                  FightWinLoose::hudZ);
        pass(0.5f);
    }
};

TEST_F(Offers, TheIdleRewardGrowsForThreeHoursAndIsPaidAsOfTheClaim) {
    for (const auto& [secondsAgo, coins] : {std::pair{100, 100}, {10799, 10799}, {18000, 10800}, {-500, 0}}) {
        engine::Settings::setInt("battleClaimTimeStamp", getTime() - secondsAgo);
        EXPECT_EQ(IdleReward::caluculateRewardData().coins, coins) << secondsAgo;
    }
    finishGoals();
    play("open 14\nwait 0.5");
    engine::Settings::setInt("battleClaimTimeStamp", getTime() - 18000);
    const int before = amount(ResourceId::coins);
    play("tap claim-idle");
    EXPECT_EQ(amount(ResourceId::coins), before + 10800);
}

TEST_F(Offers, TheHubsBannersFollowItsDesign) {
    const struct {
        int design, battle;
        std::string names;
    } cases[] = {{1, 5, "next-battle cave war "},
                 {2, 10, "next-battle war cave "},
                 {3, 14, "next-battle war "},
                 {3, 15, "next-battle war cave "},
                 {4, 1, "next-battle "}};
    for (const auto& each : cases) {
        play("remote VRNMapDesignType " + std::to_string(each.design));
        std::string names;
        for (const BttleDetails& banner : BttleDetails::availableAt(each.battle)) names += banner.name + " ";
        EXPECT_EQ(names, each.names);
    }
}

TEST_F(Offers, EverySecondTournamentWinHasAVideoThatAddsGemsAndLeavesTheClaim) {
    finishGoals();
    play("level 3");
    restartAfter(0);
    play("remote fightWinLooseAdsType 4\nwait 10");  // type 4 shows no interstitials
    showTournamentVictory();
    play("refuse BtnClaimAd\ntap BtnClaim\nuntil gone FightWinLoose 4");
    showTournamentVictory();
    const int coins = amount(ResourceId::coins), gems = amount(ResourceId::bucks);
    play("refuse BtnClaim\nad watched\ntap BtnClaimAd\nwait 12");
    EXPECT_EQ(amount(ResourceId::bucks), gems + 24);
    EXPECT_EQ(amount(ResourceId::coins), coins);
    play("refuse BtnClaimAd\ntap BtnClaim");
    EXPECT_EQ(amount(ResourceId::coins), coins + 300);
}

TEST_F(Offers, AnOpenedChestTakesThePlaceOfTheRewardAlsoAfterARestart) {
    finishGoals();
    play("remote colosseumFreeGemsType 2");
    showTournamentVictory();
    play("tap chest-1");
    const int coins = amount(ResourceId::coins);
    restartAfter(0);
    EXPECT_EQ(amount(ResourceId::coins), coins);
}

TEST_F(Offers, AMapChestThatCantBeMarkedPaysNothing) {
    finishGoals();
    play("level 3\nset OblivionLevel 1");
    restartAfter(0);
    play("wait 10\nopen TowerOblivionPanel\nwait 1\ntap chest\nwait 0.5\nad watched");
    for (const std::string change : {"INSERT", "UPDATE"})
        Databases::save.run(
            "CREATE TRIGGER refuse" + change + " BEFORE " + change +
            " ON settings WHEN NEW.key='TOchestAdsClaimStatus' BEGIN SELECT RAISE(ABORT, 'no'); END");
    const int gems = amount(ResourceId::bucks);
    play("tap claim\nuntil gone ChestAdsPopUp 10");
    EXPECT_EQ(amount(ResourceId::bucks), gems);
}

TEST(BoxPrizes, FollowTheBattlesFoodOrTheLevel) {
    for (int round = 0; round < 200; ++round) {
        int largest = 0;
        for (const BoxPrize& prize : BoxPrize::randomPrizes("1,400;2,120", 7)) {
            if (prize.type == ResourceId::bucks)
                largest = std::max(largest, prize.amount);
            else
                EXPECT_TRUE(prize.type == ResourceId::coins ? prize.amount == 600
                                                            : prize.amount == 120 || prize.amount == 240);
        }
        EXPECT_TRUE(largest >= 10 && largest <= 15) << largest;
        for (const BoxPrize& prize : BoxPrize::randomPrizes("1,400", 7))
            EXPECT_TRUE(prize.type == ResourceId::bucks || (prize.amount >= 70 && prize.amount <= 140));
    }
}

TEST(MapChest, PaysByTheRoll) {
    for (const auto& [roll, gems] :
         {std::pair{1, 8}, {20, 8}, {21, 15}, {30, 15}, {31, 50}, {32, 5}, {100, 5}})
        EXPECT_EQ(ChestAdsPopUp::getChestAdsRewardValue(ChestAdsPopUp::CallFrom::tower, roll), gems) << roll;
}

}  // namespace
