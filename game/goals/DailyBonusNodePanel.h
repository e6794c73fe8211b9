// The panel of the daily streak: five repeating rewards, the fifth a dragon that the player doesn't own yet,
// or gems if he owns them all.
#pragma once

#include "game/goals/DailyGiftPanel.h"

class DailyBonusNodePanel : public DailyGiftPanel {
public:
    static DailyBonusNodePanel* create() { return make<DailyBonusNodePanel>(); }
    bool init() override;

private:
    void loadGiftList(bool isCollected);
    void loadTodaysBonus(bool isCollected);
    void collectBonusCollected(bool isDoubled) override;
};
