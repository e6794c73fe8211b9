// The rules of the entry screen, the end panel and the chest that need no screen.
#include <gtest/gtest.h>

#include "engine/core/Random.h"
#include "game/PanelList.h"
#include "game/campaign/ChestPrize.h"
#include "game/data/Resources.h"
#include "game/minigames/frame/MinigameCard.h"
#include "game/minigames/frame/MinigameId.h"
#include "game/minigames/frame/MinigamePacing.h"

TEST(MinigamePacing, TheNeedlePaysByItsField) {
    const std::pair<float, int> cases[] = {{-30, 2}, {-26, 3}, {-8, 4}, {-7, 5},
                                           {5, 5},   {6, 4},   {16, 3}, {25, 2}};
    for (const auto& [angle, factor] : cases)
        EXPECT_EQ(MinigamePacing::getBlockForAngle(angle), factor) << angle;
}

TEST(MinigamePacing, RemoteIntervalsOfZeroAndMinusOneDoNoHarm) {
    using namespace MinigamePacing;
    EXPECT_TRUE(isInterstitialDue(1, 0));
    EXPECT_FALSE(isInterstitialDue(3, 0));
    EXPECT_TRUE(isInterstitialDue(INT32_MIN, -1));
    EXPECT_TRUE(leadsToIsland(8, 4));
    EXPECT_FALSE(leadsToIsland(9, 4));
    EXPECT_FALSE(leadsToIsland(8, 0));
}

TEST(MinigameCard, RowsFilterTheListAndKeepItsOrder) {
    const auto idsOf = [](MinigameRow row) {
        std::vector<int> ids;
        for (const MinigameCard& card : MinigameCard::loadData("2,2;7,1,1;x,3;99,1;11,4;;9,4;6,10;", row))
            ids.push_back(card.id);
        return ids;
    };
    EXPECT_EQ(idsOf(MinigameRow::all), (std::vector{2, 11, 9, 6}));
    EXPECT_EQ(idsOf(MinigameRow::trending), (std::vector{2, 9, 6}));
    EXPECT_EQ(idsOf(MinigameRow::popular), (std::vector{11, 9}));
}

TEST(MinigameCard, EachGameHasItsPanel) {
    for (const MinigameEntry& game : allMinigames) EXPECT_TRUE(findPanel(game.panel)) << game.panel;
}

TEST(ChestPrize, TheMostDrawnComesFirstAlsoInATie) {
    const std::pair<std::array<int, 3>, std::string> cases[] = {{{80, 15, 5}, "ABC"},
                                                                {{5, 15, 80}, "CBA"},
                                                                {{50, 50, 1}, "BAC"},
                                                                {{1, 50, 50}, "BCA"},
                                                                {{50, 1, 50}, "ACB"}};
    for (const auto& [counts, expected] : cases) {
        ChestPrize::Three prizes{{{'A', 0, counts[0]}, {'B', 0, counts[1]}, {'C', 0, counts[2]}}};
        ChestPrize::sortByDrawCount(prizes);
        std::string order;
        for (const ChestPrize& prize : prizes) order += static_cast<char>(prize.resourceId);
        EXPECT_EQ(order, expected);
    }
}

TEST(ChestPrize, OnlyAGoodBallGameMayPayGemsFirst) {
    engine::Random::seed(1);
    int gemsFirst = 0;
    for (int i = 0; i < 300; ++i) {
        EXPECT_NE(ChestPrize::randomUsualPrizes(7)[0].resourceId, ResourceId::bucks);
        EXPECT_EQ(ChestPrize::randomBallGamePrizes(7, 9)[0].resourceId, ResourceId::coins);
        gemsFirst += ChestPrize::randomBallGamePrizes(7, 10)[0].resourceId == ResourceId::bucks;
    }
    EXPECT_NEAR(gemsFirst, 100, 30);
}
