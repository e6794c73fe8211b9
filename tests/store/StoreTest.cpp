#include "engine/core/Numbers.h"
#include "engine/files/PropertyList.h"
#include "engine/files/Settings.h"
#include "game/app/Config.h"
#include "game/app/Texts.h"
#include "game/battle/RunningBattle.h"
#include "game/battlepass/RoyalPassManager.h"
#include "game/campaign/BattleStamina.h"
#include "game/data/DBUserEvents.h"
#include "game/data/DBUserInfo.h"
#include "game/store/InAppController.h"
#include "game/store/PiggyBankManager.h"
#include "game/store/StoreCatalogue.h"
#include "game/ui/RewardQueue.h"
#include "game/ui/VIPStatus.h"
#include "tests/park/IslandGame.h"

namespace {

using Store = IslandGame;
constexpr int day = 86400;

int saved(int resource) {
    return Databases::save.integer("SELECT amount FROM resources WHERE resid=?", resource);
}

int savedSetting(const std::string& key) {
    return Databases::save.integer("SELECT value FROM settings WHERE key=?", key);
}

bool buy(const std::string& id, InAppController::Sale sale = {}) {
    return InAppController::completePurchase(*InAppUnit::createInAppUnitNormal(id), sale);
}

TEST_F(Store, EveryUnitGrantsExactlyWhatTheCatalogueSays) {
    const ValueMap texts =
        PropertyList::read(Config::sharedManager()->gtmContainerFile)["inapppurchasenew"].asMap();
    ASSERT_EQ(InAppUnit::loadAllInApp().size(), texts.size());
    ASSERT_TRUE(buy("chest1"));  // ends the first purchase's bonus
    for (const auto& [id, text] : texts) {
        SCOPED_TRACE(id);
        RewardQueue::collectReward(RewardQueue::pendingRewards());
        const bool isPass = id == "surprise4";
        auto contents = splitNumbers(isPass ? "" : componentsSeparatedByWord(text.asText(), ",")[2], "-");
        contents.resize(5);  // gems, coins, food, dragon, evolution material
        const auto holdings = [] {
            return std::vector<double>{1.0 * saved(3), 1.0 * saved(1), 1.0 * saved(2), 0, 1.0 * saved(4)};
        };
        const auto before = holdings();
        const int points = savedSetting("VIPPoint"),
                  dragons = Databases::save.integer("SELECT count(*) FROM my_product");

        ASSERT_TRUE(buy(id));
        RewardQueue::collectReward(RewardQueue::pendingRewards());

        auto gained = holdings();
        for (size_t i = 0; i < gained.size(); ++i) gained[i] -= before[i];
        gained[3] = Databases::save.integer(
            "SELECT productid FROM my_product ORDER BY my_productid LIMIT 1 OFFSET ?", dragons);
        EXPECT_EQ(gained, contents);
        EXPECT_EQ(savedSetting("VIPPoint") - points, contents[0]);
        // The pass is the last unit of the catalogue.
        EXPECT_EQ(RoyalPassManager::getInAppPurchaseData(), isPass);
    }
    EXPECT_FALSE(buy("surprise4")) << "the pass is sold once";
}

TEST_F(Store, OnlyTheFirstGemsAreDoubledAndTheirPointsNever) {
    const int before = saved(3), gems = InAppUnit::createInAppUnitNormal("bucks1")->gems();
    ASSERT_TRUE(buy("bucks1"));
    EXPECT_EQ(saved(3), before + 2 * gems);
    ASSERT_TRUE(buy("bucks1"));
    EXPECT_EQ(saved(3), before + 3 * gems);
    EXPECT_EQ(VIPStatus::getVIPPoint(), 2 * gems);
}

TEST_F(Store, APurchaseIsRecordedWithTheSituationBeforeIt) {
    PlayerState::currentUser->level = 7;
    WallClock::moveBy(2 * day);
    const int gems = saved(3);
    const InAppUnit& unit = *InAppUnit::createInAppUnitNormal("bucks1");
    ASSERT_TRUE(buy(unit.unitId));
    const auto rows = DBUserEvents::select("");
    ASSERT_EQ(rows.size(), 1u);
    const DBUserEvents& row = rows.front();
    EXPECT_EQ(std::tuple(row.type, row.name, row.price, row.validated),
              std::tuple(1, unit.displayName, unit.priceText(), -1));
    EXPECT_EQ(std::tuple(row.userlevel, row.gems, row.totalgametime, row.numberofsession),
              std::tuple(7, gems, 3, 1));
    EXPECT_FALSE(row.country.empty());
}

TEST_F(Store, DamagedTextsGiveFewerOffers) {
    const char* sound = "Gems,4.99,500,bucks,9.99,250,0,0";
    StoreCatalogue catalogue({{"sound", sound},
                              {"changed", sound},
                              {"badlyChanged", sound},
                              {"short", "Gems,4.99,500"},
                              {"words", "Gems,4.99,many,bucks,9.99,250,0,0"},
                              {"pieces", "Pack,4.99,1-2,pack,9.99,1-2,0,0"},
                              {"huge", "Gems,4.99,99999999999,bucks,9.99,250,0,0"},
                              {"dear", "Gems,1e999,500,bucks,9.99,250,0,0"},
                              {"noSuchDragon", "Pack,4.99,1-2-3-77777,pack,9.99,1-2-3-0,0,0"},
                              {"noText", ValueVector{}}},
                             {{"changed", "Other,1.99,10-20-30-2801-40,pack,1.99,0-0-0-0,0,0"},
                              {"badlyChanged", "Gems,free"},
                              {"added", sound}});
    ASSERT_EQ(catalogue.all().size(), 3u);
    EXPECT_EQ(catalogue.find("badlyChanged")->rewardList, "3,500");
    EXPECT_EQ(catalogue.find("sound")->offerPercentage(), 75);
    const InAppUnit& changed = *catalogue.find("changed");
    EXPECT_EQ(changed.displayName, "Gems");
    EXPECT_EQ(changed.rewardList, "3,10;1,20;2,30;4,40");
    EXPECT_EQ(changed.productId, 2801);
    EXPECT_EQ(changed.offerPercentage(), 0) << "there are no normal gems to compare with";
}

TEST_F(Store, AVIPLevelRaisesLootAndStamina) {
    const int stamina = BattleStamina::getPuzzleTotalLife();
    VIPStatus::setVIPPoint(499);
    EXPECT_EQ(VIPStatus::getVIPLevel(), 1);
    VIPStatus::setVIPPoint(1);
    EXPECT_EQ(RunningBattle::VIPBonusAmount("1,1000;2,200;3,10"), "1,1100;2,220;3,10");
    EXPECT_EQ(BattleStamina::getPuzzleTotalLife(), stamina + 2);
}

TEST_F(Store, ThePiggyBankGrowsFiveTimesAndOutlivesItsWindow) {
    const auto fill = [] { PiggyBankManager::addGemsInPiggyBankGems(1000, PiggyBankRewardType::battleWin); };
    fill();
    EXPECT_FALSE(PiggyBankManager::breakJar()) << "nothing goes in at level 1";
    PlayerState::currentUser->level = 3;
    for (const int gain : {10, 20, 25, 50, 200, 10}) {
        const int price = PiggyBankManager::loadPiggyBankGems().price;
        fill();
        Resources::sharedManager()->addResource(3, price - 1 - saved(3), false);
        EXPECT_FALSE(PiggyBankManager::breakJar());
        Resources::sharedManager()->addResource(3, 1, false);
        EXPECT_TRUE(PiggyBankManager::breakJar());
        EXPECT_FALSE(PiggyBankManager::breakJar());
        EXPECT_EQ(saved(3), price + gain);
    }
    fill();
    WallClock::moveBy(15 * day + 1);
    Resources::sharedManager()->addResource(3, 1000, false);
    EXPECT_TRUE(PiggyBankManager::breakJar());
    const auto jar = PiggyBankManager::loadPiggyBankGems();
    EXPECT_EQ(jar.claimCount, 0);
    EXPECT_EQ(jar.timeLeft, 15 * day);
}

}  // namespace
