// Shows a reward that was just granted through RewardQueue, and lets its icons fly to the resource bar.
// Grants nothing.
#pragma once

#include "game/ui/StorePanel.h"

class DailyBonusRewardPanel : public StorePanel {
public:
    static DailyBonusRewardPanel* create(int resource, int amount) {  // null if the reward isn't in the queue
        return make<DailyBonusRewardPanel>(resource, amount);
    }
    bool init(int resource, int amount);
};
