// A game as the entry screen offers it: from which level it is open, and whether a video has opened it earlier.
#pragma once

#include <string_view>
#include <vector>

enum class MinigameRow { all, trending, popular };

struct MinigameCard {
    int id = 0;
    int level = 0;

    // The cards of a row in the order of a list such as "2,2;9,4;". Entries that aren't two numbers are skipped, and games
    // that this version doesn't know.
    static std::vector<MinigameCard> loadData(std::string_view list, MinigameRow row);
    static std::vector<MinigameCard> loadData(MinigameRow row);  // of the remote list

    bool isMinigameEnable() const;
    int getTotalNumberOfAdsSeen() const;
    void updateTotalNumberOfAdsSeen() const;
};
