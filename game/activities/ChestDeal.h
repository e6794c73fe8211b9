// The nine prizes of a chest board, in the order in which they are won, whichever chest is opened. Only the
// dragon is saved: each new board offers the same one until it is won.
#pragma once

#include <optional>
#include <vector>

#include "game/activities/Prize.h"

class ChestDeal {
public:
    static constexpr int chestCount = 9;
    static constexpr int dragon = 4;  // value of `Prize::resource` for the dragon

    explicit ChestDeal(int playerLevel);

    // Spends a key and pays the next prize; a dragon is added to the RewardQueue. Empty without a
    // key, or when all chests are open.
    std::optional<Prize> openChest();
    bool isCollectCompleted() const { return collected == items.size(); }

    const int rewardProductId;  // the dragon's kind

private:
    static int getBestRewardProductId();
    void claimProduct() const;

    std::vector<Prize> items;
    size_t collected = 0;
};
