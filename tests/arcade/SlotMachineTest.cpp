#include <map>

#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/arcade/slots/CMSlotMachine.h"
#include "game/arcade/slots/CMSpinPanel.h"
#include "game/arcade/slots/SpinStock.h"
#include "tests/park/IslandGame.h"

namespace {

using enum SlotSymbol;
using Kind = SlotReward::Kind;
constexpr const char* stockKey = "cmuser_info_store_key";

TEST(SlotResult, RowsPayByTheTable) {
    const struct {
        SlotResult row;
        bool newItems;
        Kind kind;
        int amount;
    } cases[] = {
        {{{berry, berry, berry}}, false, Kind::food, 10},  {{{berry, berry, berry}}, true, Kind::gems, 3},
        {{{gem, gem, gem}}, false, Kind::gems, 5},         {{{gem, gem, gem}}, true, Kind::gems, 1},
        {{{melon, melon, melon}}, true, Kind::food, 20},   {{{chest, basket, chest}}, false, Kind::food, 10},
        {{{berry, basket, melon}}, false, Kind::food, 15}, {{{berry, spin, apple}}, false, Kind::nothing, 0}};
    for (const auto& each : cases) {
        EXPECT_EQ(each.row.reward(each.newItems).kind, each.kind);
        EXPECT_EQ(each.row.reward(each.newItems).amount, each.amount);
    }
}

TEST(SlotResult, ThreeOfAKindComeWithTheirWeights) {
    Random::seed(5);
    std::map<SlotSymbol, int> triples;
    for (int i = 0; i < 100'000; ++i)
        if (const auto row = SlotResult::randomResult().symbols; row[0] == row[1] && row[1] == row[2])
            ++triples[row[0]];
    for (const auto& [symbol, count] : triples)
        EXPECT_NEAR(count, symbol == chest ? 11'000 : symbol == spin ? 5000 : 10'000, 400);
    EXPECT_EQ(triples.size(), 7u);
}

struct SlotMachine : IslandGame {
    static std::string storedStock(int secondsAgo, const std::string& spins) {
        return std::to_string(nowMinus(secondsAgo)) + "_" + spins;
    }
};

TEST_F(SlotMachine, TheSavedStockIsReadSafely) {
    const struct {
        std::string text;
        int count;
        const char* line;
    } cases[] = {{"", 30, "Full"},
                 {"12_x_3", 30, "Full"},
                 {storedStock(1300, "20_0"), 22, "5 spins in 08:20"},
                 {storedStock(555, "-4_0"), 0, "5 spins in 45s"},
                 {storedStock(-90'000, "3_0"), 3, "5 spins in 10:00"},
                 {storedStock(0, "28_5"), 30, "+3 extra spins"}};
    for (const auto& each : cases) {
        Settings::setText(stockKey, each.text);
        SpinStock stock;
        for (int opening = 0; opening < 2; ++opening) stock.load();
        EXPECT_EQ(stock.count(), each.count) << each.text;
        EXPECT_EQ(stock.getRemainingTimeLabel(), each.line);
    }
}

TEST_F(SlotMachine, AFullStockRefillsAlsoAfterTheClockWasSetBack) {
    Settings::setText(stockKey, storedStock(-90'000, "30_0"));
    SpinStock stock;
    stock.load();
    stock.spend();
    engine::WallClock::moveBy(601);
    stock.refillIfDue();
    EXPECT_EQ(stock.count(), 30);
}

TEST_F(SlotMachine, ATapPaysWhatTheReelsShowAfterwards) {
    finishGoals();
    Settings::setBool("isinapppurchased", true);
    for (int round = 0; round < 25; ++round) {
        Settings::setText(stockKey, storedStock(0, "10_0"));
        loadStorePanel(Panel::slotMachine);
        auto* panel = StorePanel::findOpen<CMSpinPanel>();
        const CMSlotMachine* machine = nullptr;
        for (Node* child : panel->children())
            if (!machine) machine = dynamic_cast<CMSlotMachine*>(child);
        const int foodBefore = amount(ResourceId::foods), gemsBefore = amount(ResourceId::bucks);
        ASSERT_EQ(player->tap("spin"), "");
        const int food = amount(ResourceId::foods), gems = amount(ResourceId::bucks);
        const std::string stock = Settings::getText(stockKey);
        pass(8.5f);

        const SlotReward shown = machine->shownResult().reward(false);
        EXPECT_EQ(food - foodBefore, shown.kind == Kind::food ? shown.amount : 0);
        EXPECT_EQ(gems - gemsBefore, shown.kind == Kind::gems ? shown.amount : 0);
        EXPECT_TRUE(stock.ends_with(shown.kind == Kind::spins ? "_14_0" : "_9_0")) << stock;
        if (shown.kind == Kind::gemVideo) {
            ASSERT_EQ(player->tap("close"), "");
        }
        panel->close();
        EXPECT_EQ(amount(ResourceId::foods), food);
        EXPECT_EQ(amount(ResourceId::bucks), gems);
        EXPECT_EQ(Settings::getText(stockKey), stock);
    }
}

}  // namespace
