#include <algorithm>
#include <cmath>
#include <functional>
#include <map>

#include "engine/core/Numbers.h"
#include "engine/files/Settings.h"
#include "engine/scene/ClipNode.h"
#include "engine/text/Label.h"
#include "game/activities/BoardHudButtons.h"
#include "game/activities/ChestDeal.h"
#include "game/activities/ChestKeys.h"
#include "game/activities/DiceBoard.h"
#include "game/activities/GachaBox.h"
#include "game/activities/JigsawMainNode.h"
#include "game/activities/LuckyGifts.h"
#include "game/activities/LuckyGiftsPanel.h"
#include "game/activities/SpinWheel.h"
#include "game/app/Times.h"
#include "game/data/DBUserInfo.h"
#include "game/data/PlayerState.h"
#include "game/ui/RewardQueue.h"
#include "host/Host.h"
#include "tests/park/IslandGame.h"

namespace {

using namespace ResourceId;
using Amounts = std::map<int, int>;

class Boards : public IslandGame {
protected:
    Boards() { finishGoals(); }
    static Amounts ownedAmounts() {
        return {{coins, amount(coins)}, {foods, amount(foods)}, {bucks, amount(bucks)}};
    }
};

TEST(LuckyGiftPrizes, ComeAsOftenAsTheirWeightsSay) {
    Random::seed(1);
    constexpr int weightSum = 440, rounds = 500;
    std::map<int, int> prizeCounts;
    for (int i = 0; i < weightSum * rounds; ++i) ++prizeCounts[randomIndexByWeight(LuckyGifts::prizes)];
    ASSERT_EQ(prizeCounts.size(), std::size(LuckyGifts::prizes));
    for (const auto& [prize, count] : prizeCounts)
        EXPECT_NEAR(count / double{rounds}, LuckyGifts::prizes[prize].weight, 2.5) << prize;
}

TEST_F(Boards, NineKeysPayEveryChestOnce) {
    Amounts expected = ownedAmounts();
    ChestDeal deal(20);
    ChestKeys::setUnlockedKeysAmount(0);
    EXPECT_FALSE(deal.openChest());
    for (int chest = 0; chest < ChestDeal::chestCount + 1; ++chest) {
        ChestKeys::addUnlockedKeysAmount(1);
        EXPECT_EQ(deal.openChest().has_value(), chest < ChestDeal::chestCount);
    }
    expected[coins] += 42000;
    expected[foods] += 5600;
    expected[bucks] += 12;
    EXPECT_EQ(ownedAmounts(), expected);
    EXPECT_EQ(ChestKeys::getUnlockedKeysAmount(), 1);
    EXPECT_EQ(RewardQueue::pendingRewards(),
              (std::vector<RewardQueue::Entry>{{RewardEntryType::dragon, deal.rewardProductId}}));
}

TEST_F(Boards, AFreeKeyComesOnceHoweverTheClockJumps) {
    ASSERT_TRUE(ChestKeys::changeKeys(-2));
    WallClock::moveBy(-86400);
    EXPECT_EQ(ChestKeys::getPGBoardFreeKeyRemainingTime(), 180);
    WallClock::moveBy(179);
    ChestKeys::creditFreeKey();
    EXPECT_EQ(ChestKeys::getUnlockedKeysAmount(), 0);
    WallClock::moveBy(600);
    ChestKeys::creditFreeKey();
    ChestKeys::creditFreeKey();
    EXPECT_EQ(ChestKeys::getUnlockedKeysAmount(), 1);
}

TEST_F(Boards, TheTokenMovesByTheRollsAndFourLapsPay) {
    DiceBoard::loadBoardData();
    Amounts expected = ownedAmounts();
    std::vector<int> laps;
    for (int steps = 0; steps < 6 * DiceBoard::cellCount;) {
        const auto roll = DiceBoard::roll(steps == 0);
        ASSERT_TRUE(roll);
        steps += static_cast<int>(roll->path.size());
        ASSERT_EQ(DiceBoard::getDiceBoardSelectedCellIndex(), steps % DiceBoard::cellCount);
        if (roll->prize) expected[roll->prize->resource] += roll->prize->amount;
        if (roll->lap) laps.push_back(*roll->lap);
    }
    expected[coins] += 7000;
    expected[foods] += 200;
    expected[bucks] += 50;
    EXPECT_EQ(laps, (std::vector{0, 1, 2, 3}));
    EXPECT_FALSE(DiceBoard::roll(true));
    EXPECT_EQ(ownedAmounts(), expected);
}

TEST_F(Boards, ACellOfTheDiceBoardGrowsWithThePlayerAndTheLap) {
    const struct {
        int level, stepsBefore;
        const char* serial;
        Amounts paid;
    } cases[] = {{1, 0, "3", {{coins, 500}, {foods, 0}, {bucks, 0}}},
                 {4, 0, "3", {{coins, 500}, {foods, 0}, {bucks, 0}}},
                 {9, 0, "3", {{coins, 1500}, {foods, 0}, {bucks, 0}}},
                 {9, 0, "4", {{coins, 0}, {foods, 90}, {bucks, 0}}},
                 {9, 0, "2", {{coins, 0}, {foods, 0}, {bucks, 5}}},
                 {9, 18, "2", {{coins, 0}, {foods, 0}, {bucks, 10}}}};
    for (const auto& each : cases) {
        PlayerState::currentUser->level = each.level;
        DiceBoard::resetDiceRollBoard();
        DiceBoard::event.start();
        Settings::setInt("DiceBoard_Free_ProgressStatus", each.stepsBefore);
        std::string sameForAllCells = each.serial;
        for (int cell = 1; cell < DiceBoard::cellCount; ++cell)
            sameForAllCells += std::string(",") + each.serial;
        Settings::setText("DiceBoard_Cell_Shuffled_Serial", sameForAllCells);
        Amounts before = ownedAmounts();
        ASSERT_TRUE(DiceBoard::roll(true));
        for (const auto& [resource, amount] : each.paid) before[resource] += amount;
        EXPECT_EQ(ownedAmounts(), before) << each.level << " " << each.serial;
    }
}

TEST_F(Boards, AGachaBoxPaysOnceAndAnExcludedOneNever) {
    GachaBox::loadGachaBoxData();
    Amounts expected = ownedAmounts();
    for (int box = 0; box < GachaBox::boxCount; ++box) {
        const Prize prize = GachaBox::prizeOf(box);
        if (box >= GachaBox::exclusions) expected[prize.resource] += prize.amount;
        if (box < GachaBox::exclusions) GachaBox::setBoxCellStatus(box, GachaBox::BOX_EXCLUDED);
    }
    ASSERT_TRUE(GachaBox::startOpening());
    int freeBoxes = 0;
    for (int box = 0; box < GachaBox::boxCount; ++box) freeBoxes += GachaBox::openBox(box, true).has_value();
    EXPECT_EQ(freeBoxes, 1);
    for (int box = 0; box < 2 * GachaBox::boxCount; ++box) GachaBox::openBox(box / 2, false);
    EXPECT_EQ(ownedAmounts(), expected);
}

TEST_F(Boards, ASpinOrRollHasPaidBeforeItsPanelCloses) {
    for (const auto& [panel, button] :
         {std::pair{Panel::luckyGifts, "free-spin"}, {Panel::diceBoard, "free-roll"}}) {
        const Amounts before = ownedAmounts();
        loadStorePanel(panel);
        ASSERT_EQ(player->tap(button), "");
        const Amounts paid = ownedAmounts();
        EXPECT_NE(paid, before);
        ASSERT_EQ(player->tap("close"), "");
        pass(15);
        EXPECT_EQ(ownedAmounts(), paid);
    }
}

const Node* findDescendant(const Node& node, const std::function<bool(const Node&)>& fits) {
    for (const Node* child : node.children()) {
        if (const Node* found = findDescendant(*child, fits)) return found;
        if (fits(*child)) return child;
    }
    return nullptr;
}

TEST_F(Boards, TheReelStopsOnThePrizeThatWasPaid) {
    const std::pair<int, int> prizesOnReel[] = {{bucks, 20}, {coins, 300},  {foods, 50}, {bucks, 3},
                                                {bucks, 8},  {coins, 1000}, {foods, 100}};
    for (int round = 0; round < 6; ++round) {
        LuckyGifts::freeSpin.clear();
        loadStorePanel(Panel::luckyGifts);
        auto* panel = StorePanel::findOpen<LuckyGiftsPanel>();
        const Node* window =
            findDescendant(*panel, [](const Node& node) { return dynamic_cast<const ClipNode*>(&node); });
        const Node& reel = *window->children().front();
        Amounts expected = ownedAmounts();
        ASSERT_EQ(player->tap("free-spin"), "");
        pass(13);
        const auto distance = [&](const Node* picture) { return std::abs(reel.x() + picture->x()); };
        const auto pictures = reel.children();
        const auto shown = std::ranges::min_element(pictures, {}, distance) - pictures.begin();
        const auto& [resource, amount] = prizesOnReel[shown % std::size(prizesOnReel)];
        expected[resource] += amount;
        EXPECT_EQ(ownedAmounts(), expected) << shown;
        while (StorePanel* open = StorePanel::findOpen<StorePanel>()) open->close();
    }
}

TEST_F(Boards, TheWheelPaysTheAmountUnderItsPointer) {
    game().adsStarted = true;
    host::report("ConsentManager", "onConsentResult", {false});
    pass(8);  // the first video loads
    for (int round = 0; round < 4; ++round) {
        const Amounts before = ownedAmounts();
        showOnHud(SpinWheel::create());
        auto* panel = StorePanel::findOpen<SpinWheel>();
        ASSERT_EQ(player->tap("spin"), "");
        for (int second = 0; second < 20 && ownedAmounts() == before; ++second) pass(1);
        pass(14);
        const Label* highest = nullptr;
        findDescendant(*panel, [&](const Node& node) {
            const auto* label = dynamic_cast<const Label*>(&node);
            if (label && engine::toInt(label->text()) > 0 && label->parent()->rotation() != 0 &&
                (!highest || label->worldBox().middle().y > highest->worldBox().middle().y))
                highest = label;
            return false;
        });
        ASSERT_TRUE(highest);
        Amounts now = ownedAmounts();
        int paid = 0;
        for (const auto& [resource, amount] : before) paid += now[resource] - amount;
        EXPECT_EQ(std::to_string(paid), highest->text());
        panel->close();
    }
}

TEST_F(Boards, TheJigsawsClaimsFollowTheHours) {
    const struct {
        int stored, secondsAgo, claims, wait;
    } cases[] = {{-1, 9000, 2, 0}, {-1, 10801, 3, 0}, {-1, 3540, 0, 60}, {2, 10, 2, 0}, {-1, -9000, 0, 3600}};
    for (const auto& [stored, secondsAgo, claims, wait] : cases) {
        Settings::setInt("jigsaw-freeclaimleft-key", stored);
        Settings::setInt("claimCapabilityKey", getTime() - secondsAgo);
        EXPECT_EQ(JigsawRules::getJigsawFreeClaimNumber(), claims) << secondsAgo;
        EXPECT_EQ(JigsawRules::getJigsawFreeClaimRemainingTime(), wait) << secondsAgo;
    }
}

TEST_F(Boards, AnHourBringsOneClaim) {
    const struct {
        int stored, secondsAgo, claims;
    } cases[] = {{-1, 3000, 0}, {-1, 5400, 1}, {-1, 9000, 2}, {-1, 90000, 3}, {1, 5400, 2}, {1, 9000, 3}};
    for (const auto& [stored, secondsAgo, claims] : cases) {
        Settings::setInt("jigsaw-freeclaimleft-key", stored);
        Settings::setInt("claimCapabilityKey", getTime() - secondsAgo);
        for (int opening = 0; opening < 2; ++opening) {
            JigsawRules visit;
            visit.beginVisit();
            visit.earnFreeClaim();
            EXPECT_EQ(visit.freeClaimsLeft, claims) << stored << " " << secondsAgo;
        }
        if (claims < JigsawRules::maxFreeClaims) {
            EXPECT_EQ(JigsawRules::freeClaim.secondsLeft(), 3600 - secondsAgo % 3600) << secondsAgo;
        }
    }
}

TEST_F(Boards, EveryPictureIsWonInTurnAndTheLastComesAgain) {
    Settings::setInt("claimNumberKey", 0);
    Settings::setInt("userDaysCountKey", 5);
    Resources::sharedManager()->addResource(bucks, 20000, false);
    const int gems = amount(bucks);
    for (int picture = 0; picture < 14; ++picture) {
        JigsawRules visit;
        visit.beginVisit();
        ASSERT_EQ(visit.rows * visit.columns, JigsawRules::pictures[std::min(picture, 12)].pieces);
        while (!visit.pictureCompleted)
            ASSERT_TRUE(visit.claim(JigsawRules::getRandomJigsawPieceClaimIndex(), ""));
        EXPECT_FALSE(visit.claim(0, ""));
    }
    EXPECT_EQ(RewardQueue::pendingRewards().size(), 14u);
    // The 13 pictures have 500 pieces in total; the last one, with 64 pieces, comes twice. A piece costs 20
    // gems, except for 5 that the older save already had and 3 free claims.
    EXPECT_EQ(gems - amount(bucks), (500 + 64 - 5 - 3) * 20);
}

TEST_F(Boards, TimesAndGemsAreWrittenShort) {
    EXPECT_EQ(BoardHudButton::timeFormatter(7), "07s");
    EXPECT_EQ(BoardHudButton::timeFormatter(60), "01:00s");
    EXPECT_EQ(BoardHudButton::timeFormatter(3725), "01:02:05s");
    EXPECT_EQ(JigsawMainNode::timeFormatter(125), "1 claim in 2:05");
    EXPECT_EQ(JigsawMainNode::gemsText(9999), "9999");
    EXPECT_EQ(JigsawMainNode::gemsText(12500), "12.5 K");
    EXPECT_EQ(JigsawMainNode::gemsText(25'000'000), "25 M");
}

// Currently neither of these buttons is used on a screen.
TEST_F(Boards, TheHudButtonsShowABadgeWhenTheWaitIsOver) {
    Settings::setInt("jigsaw-freeclaimleft-key", -1);
    JigsawRules::freeClaim.start();
    LuckyGifts::freeSpin.start();
    const std::string picture = "Images/Minigame/PuzzleGame/btn-free-rewards.png";
    const RefPtr<Node> buttons[] = {JigsawGameHudButton::create(picture),
                                    LuckyGiftsGameHudButton::create(picture)};
    for (const auto& button : buttons) showOnHud(button.get());
    for (const bool isOver : {false, true}) {
        pass(1.1f);
        for (const auto& button : buttons) EXPECT_EQ(button->childByName("alertBadge")->visible(), isOver);
        WallClock::moveBy(3600);
    }
}

}  // namespace
