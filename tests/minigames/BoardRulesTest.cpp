// The rules of the boards and of the arena, without a screen.
#include <gtest/gtest.h>

#include "game/minigames/arena/ArenaRules.h"
#include "game/minigames/drawandfight/FoodFigure.h"
#include "game/minigames/hyper/HyperGrowth.h"
#include "game/minigames/mergegrid/MergeBoard.h"
#include "game/minigames/minesweeper/MineField.h"

namespace {

using engine::Vec2;

TEST(MergeBoard, SixtyTriplesMerge) {
    int merging = 0;
    for (int a = 0; a < MergeBoard::cells; ++a)
        for (int b = a + 1; b < MergeBoard::cells; ++b)
            for (int c = b + 1; c < MergeBoard::cells; ++c) {
                // The first egg waits off the board, so that nothing merges early.
                constexpr int offBoard = 100;
                MergeBoard board;
                board.move(0, offBoard);
                board.move(6, 2 * offBoard + 1);
                board.move(9, c);
                board.move(2 * offBoard + 1, b);
                merging += board.move(offBoard, a).has_value();
            }
    EXPECT_EQ(merging, 60);
}

TEST(MineField, TheFirstTapOpensAnAreaAndClearsItsFlags) {
    MineField field(6, {0, 1, 7});
    field.toggleFlag(6);
    EXPECT_TRUE(field.open(0));
    EXPECT_EQ(field.minesAround(0), 0);
    EXPECT_TRUE(field.cells()[6].revealed);
    EXPECT_FALSE(field.cells()[6].flagged);
    EXPECT_EQ(field.safeCount(), 33);
    for (int cell = 0; cell < 36; ++cell) EXPECT_EQ(field.open(cell), !field.cells()[cell].isMine);
    EXPECT_TRUE(field.isWon());
}

TEST(FoodFigure, OnlyAStraightStretchTakesWhatItJumpsOver) {
    for (const auto& [last, taken] : {std::pair{3, 4}, {12, 4}, {15, 2}}) {
        FoodFigure figure(drawAndFightLevels[3]);
        figure.take(figure.places()[0]);
        figure.take(figure.places()[last]);
        figure.takeCrossed();
        EXPECT_EQ(figure.takenCount(), taken) << last;
    }
    EXPECT_EQ(FoodFigure(drawAndFightLevels[4]).places().size(), 20u);
}

TEST(HyperGrowth, AMealBringsOneLevelAtMost) {
    HyperGrowth growth;
    EXPECT_FALSE(growth.eat(8));
    EXPECT_TRUE(growth.eat(25));
    EXPECT_EQ(growth.level, 2);
    EXPECT_TRUE(growth.eat(1));
}

TEST(ArenaRules, OnlyTheGateLeadsOutAndNoWallHoldsTheDragon) {
    Vec2 place{900, 900};
    const auto push = [&](Vec2 step, int times) {
        for (int i = 0; i < times; ++i) place = ArenaRules::walk(place, step);
    };
    push({4, 0}, 100);
    EXPECT_LT(place.x, 1000);
    push({3, -3}, 300);
    EXPECT_GT(place.x, ArenaRules::fightLine);
    EXPECT_NEAR(place.y, 290, 3);
    push({-4, 4}, 600);
    EXPECT_NEAR(place.x, 60, 4);
    EXPECT_NEAR(place.y, 1360, 4);
}

}  // namespace
