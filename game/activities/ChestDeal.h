// The nine prizes of one chest board, in the hidden order in which they are won, whichever chest is opened. Only the
// dragon among them outlives the board: it stays the best reward until it is won.
#pragma once

#include <optional>
#include <vector>

#include "game/activities/Prize.h"

class ChestDeal {
public:
    static constexpr int chestCount = 9;
    static constexpr int dragon = 4;  // in the place of a resource

    explicit ChestDeal(int playerLevel);

    // Takes a key and pays the next prize; the dragon waits in the reveal's queue. Nothing without a key.
    std::optional<Prize> openChest();
    bool isCollectCompleted() const { return collected == items.size(); }

    const int rewardProductId;  // the dragon's kind

private:
    static int getBestRewardProductId();
    void claimProduct() const;

    std::vector<Prize> items;
    size_t collected = 0;
};
