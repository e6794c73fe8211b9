// Tells the player what he was just given through the RewardQueue, and sends its icons to the resource bar. It grants
// nothing.
#pragma once

#include "game/ui/StorePanel.h"

class DailyBonusRewardPanel : public StorePanel {
public:
    static DailyBonusRewardPanel* create(int resource, int amount) {  // null when it doesn't wait there
        return make<DailyBonusRewardPanel>(resource, amount);
    }
    bool init(int resource, int amount);
};
