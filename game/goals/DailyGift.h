// The reward of a day in the streak or in the welcome gifts: an amount of a resource, or a dragon.
#pragma once

#include "game/ui/RewardQueue.h"

struct DailyGift {
    static constexpr DailyGift dragon(int kind) { return {RewardEntryType::dragon, kind}; }
    bool isDragon() const { return resource == RewardEntryType::dragon; }
    DailyGift doubled() const { return isDragon() ? *this : DailyGift{resource, 2 * amount}; }

    int resource = 0;  // or RewardEntryType::dragon
    int amount = 0;    // for a dragon: its kind
};

// Dragons that are only available as daily gifts.
inline constexpr int dailyBonusProductIds[] = {2973, 2966, 2988, 2990, 3002};
