// The panel of the seven welcome gifts: today's gift, or tomorrow's with a countdown. Dragons of other days
// cost gems, and missed resources a video.
#pragma once

#include "game/goals/DailyGiftPanel.h"

class DailyBonusProductPanel : public DailyGiftPanel {
public:
    static DailyBonusProductPanel* create() { return make<DailyBonusProductPanel>(); }
    bool init() override;

private:
    void loadDayCell(int day);
    void loadOffer(DesignCanvas& cell, int day);
    void addGift(DesignCanvas& canvas, int day) const;  // at the canvas's origin
    void loadFramedGift(int day);
    bool showsEgg(int day) const;
    std::string getNameOfImageResource(int day) const;
    void loadTodaysBonus();
    void loadTomorrowBonus();

    void collectBonusCollected(bool isDoubled) override;
    void takeGift(int day, bool isDoubled);
    int getBuyCostWithIndex(int day) const;
    void buyProductWithIndex(int day);

    bool keepsSecrets = true;  // hides the amounts of coming days and shows all dragons but the last as eggs
};
