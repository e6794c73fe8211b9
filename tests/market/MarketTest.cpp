// The market as players use it: what a tap on a card does, and what is paid in the end.
#include "game/market/MarketPanel.h"

#include "game/Panels.h"
#include "game/data/DBProductsLandInfo.h"
#include "game/data/DBUserInfo.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/goals/Goal.h"
#include "game/market/BuyProductPopUp.h"
#include "game/market/ObjectPrice.h"
#include "game/park/Farm.h"
#include "game/park/Nursery.h"
#include "game/ui/ShopPanel.h"
#include "tests/park/IslandGame.h"

namespace {

class MarketTest : public IslandGame {
protected:
    MarketTest() { finishGoals(); }
    void open(int panel) {
        loadStorePanel(panel);
        pass(0.5f);
    }
    void tap(const char* nameOrText) {
        EXPECT_EQ(player->tap(nameOrText), "");
        pass(0.5f);
    }
    static bool isMarketOpen() { return MarketPanel::getSharedManager() != nullptr; }
    static void setPurse(int coins, int gems) {
        Resources* resources = Resources::sharedManager();
        resources->addResource(ResourceId::coins, coins - amount(ResourceId::coins), false);
        resources->addResource(ResourceId::bucks, gems - amount(ResourceId::bucks), false);
    }
};

TEST_F(MarketTest, ATapBuysOrSaysWhatIsMissing) {
    const struct {
        int panel;
        const char* card;
        int coins, gems, state;
        const char* answer;  // null when the market closes
    } cases[] = {
        {Panel::habitatMarket, "Fire Habitat", 9000, 0, IslandMode::normal, "Level 2 required!"},
        {Panel::habitatMarket, "Water Habitat", 999, 0, IslandMode::normal, "* Offer"},
        {Panel::habitatMarket, "Water Habitat", 1000, 0, IslandMode::placingHabitat, nullptr},
        {Panel::buildingMarket, "Farm", 999, 0, IslandMode::normal, "Can't Purchase!"},
        {Panel::buildingMarket, "Farm", 1000, 0, IslandMode::placingBuilding, nullptr},
        {Panel::dragonMarket, "Ember Dragon", 0, 900, IslandMode::normal, "Level 2 required!"},
        {Panel::dragonMarket, "Ripple Dragon", 0, 14, IslandMode::normal, "FIRST PURCHASE*"},
        {Panel::dragonMarket, "Ripple Dragon", 0, 15, IslandMode::buyingEgg, nullptr},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(std::string(each.card) + " with " + std::to_string(each.coins + each.gems));
        setPurse(each.coins, each.gems);
        open(each.panel);
        tap(each.card);
        EXPECT_EQ(game().gameState, each.state);
        EXPECT_EQ(isMarketOpen(), each.answer != nullptr);
        if (each.answer) {
            EXPECT_EQ(player->expect(each.answer), "");
            tap(each.answer == std::string_view("Can't Purchase!") ? "LATER" : "close");
        } else {
            tap("reset");
        }
        MarketPanel::closeIfOpen();
        EXPECT_EQ(amount(ResourceId::coins), each.coins) << "nothing is paid before the place is chosen";
        EXPECT_EQ(amount(ResourceId::bucks), each.gems);
    }
}

TEST_F(MarketTest, ThePriceOnTheCardIsPaid) {
    DBProductsLandInfo kind;
    kind.buy_coins = 1001;
    for (const auto& [divisor, price] :
         {std::pair{"2", "1,500"}, {"1", "1,1001"}, {"0", "1,1001"}, {"-3", "1,1001"}}) {
        program->host().setRemoteValue("buyCostMultiplier", divisor);
        program->host().fetchRemoteValues();
        EXPECT_EQ(priceOf(kind).text(), price) << divisor;
    }
    kind.buy_bucks = 10;
    EXPECT_EQ(priceOf(kind).text(), "3,10") << "gems instead of coins";

    for (const auto& [divisor, paid] : {std::pair{"2", 1000}, {"1", 2000}}) {
        program->host().setRemoteValue("buyCostMultiplier", divisor);
        program->host().fetchRemoteValues();
        setPurse(5000, 0);
        open(Panel::habitatMarket);
        EXPECT_EQ(player->expect(std::to_string(paid)), "");
        const size_t before = IslandRecords::productLands.size();
        tap("Water Habitat");
        tap("set");
        EXPECT_EQ(amount(ResourceId::coins), 5000 - paid);
        EXPECT_EQ(IslandRecords::productLands.size(), before + 1);
    }
    EXPECT_EQ(DBMyProductsLand::select("WHERE product_landid = 1").size(), 2u) << "in the save";

    open(Panel::habitatMarket);
    program->host().setRemoteValue("buyCostMultiplier", "20");
    program->host().fetchRemoteValues();
    setPurse(5000, 0);
    tap("Water Habitat");
    tap("set");
    EXPECT_EQ(amount(ResourceId::coins), 5000 - 2000) << "the card was made before the price fell";
}

TEST_F(MarketTest, NewDragonsAreOfferedUntilNoneIsMissing) {
    for (const int kind : {2801, 2808}) {
        EXPECT_TRUE(BuyProductPopUp::isAnyKindMissing()) << kind;
        ProductData::createProductInDatabase(kind, false, 1, "");
    }
    EXPECT_FALSE(BuyProductPopUp::isAnyKindMissing()) << "the others are locked";
    game().marketElement = 1;
    open(Panel::dragonMarketPopUp);
    EXPECT_EQ(player->expect("Ripple Dragon"), "") << "who needs Water dragons can buy another one";
}

TEST_F(MarketTest, FullNurseriesTakeNoEgg) {
    for (int i = 0; i < 3; ++i) ProductData::createProductInDatabase(2801, true, 1, "");
    setPurse(0, 100);
    open(Panel::dragonMarket);
    tap("Ripple Dragon");
    EXPECT_EQ(player->expect("Your nursery is full."), "");
    EXPECT_TRUE(isMarketOpen());
    EXPECT_EQ(game().gameState, IslandMode::normal);
}

TEST_F(MarketTest, OneMarketLeadsToWhatTheGoalAsksFor) {
    open(Panel::dragonMarket);
    const MarketPanel* market = MarketPanel::getSharedManager();
    open(Panel::habitatMarket);
    EXPECT_EQ(MarketPanel::getSharedManager(), market);
    EXPECT_EQ(player->expect("Water Habitat"), "");
    tap("close");
    EXPECT_FALSE(isMarketOpen());

    Goal* goals = Goal::sharedManager();
    goals->guideTo(GoalType::buyHabitat, "12");
    tap("market");
    EXPECT_EQ(player->expect("Legendary Habitat"), "")
        << "the list goes to the habitat that the goal asks for";
    EXPECT_EQ(goals->guidanceStep, GuidanceStep::habitatCard);
    tap("Dragons");
    EXPECT_EQ(player->expect("All Dragons"), "");
    EXPECT_TRUE(market = MarketPanel::getSharedManager());
    EXPECT_TRUE(market->childByName("arrowSprite")) << "back to the habitats";
    tap("close");
    EXPECT_EQ(goals->guidanceStep, GuidanceStep::marketButton);
    open(Panel::dragonMarket);
    EXPECT_EQ(player->expect("All Dragons"), "") << "who asks for dragons gets them, whatever the goal";
    tap("close");

    goals->guideTo(GoalType::buyDragon, "2808");
    open(Panel::habitatMarket);
    EXPECT_EQ(player->expect("Water Habitat"), "") << "who asks for habitats gets them, whatever the goal";

    open(Panel::dragonMarket);
    EXPECT_EQ(player->tap(engine::Vec2{285, 570}), "");  // on the Charm Dragon's price, beside the arrow
    EXPECT_EQ(game().pendingEggProductIds, std::vector{2830}) << "the arrow takes only touches on itself";
}

TEST_F(MarketTest, AFarmGrowsTheCropThatIsTapped) {
    FarmData::createFarmInDatabase(101, {93, 104});
    const Farm& farm = *IslandRecords::farms.front()->node;
    setPurse(19, 0);
    open(Panel::crops);
    tap("Carrots");
    EXPECT_EQ(player->expect("Level 2 required"), "");
    tap("OK");
    tap("Berries");
    EXPECT_EQ(player->expect("Can't Purchase!"), "");
    tap("LATER");
    EXPECT_TRUE(farm.isIdle());
    setPurse(20, 0);
    tap("Berries");
    EXPECT_FALSE(farm.isIdle());
    EXPECT_EQ(amount(ResourceId::coins), 0);
    EXPECT_EQ(player->refuse("GROW FOOD"), "");
}

// A shop that sells numbers, for testing the order of the list.
class NumberShop : public ShopPanel {
public:
    bool init(const std::vector<int>& levels) {
        for (const int level : levels) items.push_back({level, level, ""});
        putNewestFirst();
        return true;
    }
    std::vector<int> list() const {
        std::vector<int> levels;
        for (const ShopItem& item : items) levels.push_back(item.level);
        return levels;
    }

protected:
    ShopCard* loadCellContent(const ShopItem&) override { return nullptr; }
    void buy(const ShopItem&) override {}
};

TEST_F(MarketTest, TheNewestKindsComeFirstThenTheNextOnes) {
    const struct {
        std::vector<int> kinds;
        int level;
        std::vector<int> list;
    } cases[] = {
        {{1, 3, 5, 7, 9}, 5, {5, 3, 1, 7, 9}}, {{2, 3}, 1, {2, 3}}, {{1, 2}, 9, {2, 1}}, {{}, 9, {}}};
    for (const auto& each : cases) {
        game().currentUser->level = each.level;
        EXPECT_EQ(engine::make<NumberShop>(each.kinds)->list(), each.list) << each.level;
    }
}

}  // namespace
