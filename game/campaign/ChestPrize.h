// The three prizes of a reward chest and the order in which they come out.
#pragma once

#include <array>

struct ChestPrize {
    static constexpr int bestGems = 12;
    using Three = std::array<ChestPrize, 3>;

    int resourceId = 0, amount = 0;
    int drawCount = 0;  // how many of the weighting draws fell on it

    // In the order of paying: nearly always the small one first and the best last.
    static Three drawUsual(int playerLevel);
    static Three drawForBallGame(int playerLevel, int score);
    static void sortByDrawCount(Three& prizes);
};
