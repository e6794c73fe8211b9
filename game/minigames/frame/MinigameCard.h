// A game's card on the entry screen: the level that unlocks it, and whether it was unlocked by a video.
#pragma once

#include <string_view>
#include <vector>

enum class MinigameRow { all, trending, popular };

struct MinigameCard {
    int id = 0;
    int level = 0;

    // The cards of a row, in the order of a list of games and levels such as "2,2;9,4;". Skips
    // invalid entries and unknown games.
    static std::vector<MinigameCard> loadData(std::string_view list, MinigameRow row);
    static std::vector<MinigameCard> loadData(MinigameRow row);  // reads the list from the remote settings

    bool isMinigameEnable() const;
    int getTotalNumberOfAdsSeen() const;
    void updateTotalNumberOfAdsSeen() const;
};
