// A prize of a reward chest, and the random choice and order of all three.
#pragma once

#include <array>

struct ChestPrize {
    static constexpr int bestGems = 12;
    using Three = std::array<ChestPrize, 3>;

    int resourceId = 0, amount = 0;
    int drawCount = 0;  // how often it was chosen in the random draws that determine the order

    // In order of payment: usually the small one first and the best one last.
    static Three randomUsualPrizes(int playerLevel);
    static Three randomBallGamePrizes(int playerLevel, int score);
    static void sortByDrawCount(Three& prizes);  // the highest count first
};
