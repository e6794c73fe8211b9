// The calendar of thirty days. "Check In" brings a pop-up with the next open day's reward, and "Claim" pays it.
#pragma once

#include <vector>

#include "game/goals/DailyCalendar.h"
#include "game/ui/StorePanel.h"

class DailyBonus;

class DailyBonusPanel : public StorePanel {
public:
    static DailyBonusPanel* create() { return make<DailyBonusPanel>(); }
    bool init() override;

private:
    void initBonuses();
    void showState();  // of cells, progress, button and countdown
    void addDailyBonusTimer(Node& cell);
    void checkInBtnAction();
    void addCheckInPanel(const DailyBonusData& reward);
    void checkInPanelClaimBtnAction();
    void showRewardAnimation(int dragon);

    const DailyCalendar calendar;
    std::vector<WeakPtr<DailyBonus>> bonusCells;
    WeakPtr<Node> stage, claimBlocker, claimPanel, claimItem, timerLabel;
    WeakPtr<Label> progressLabel;
    WeakPtr<ImageItem> checkInButton, claimButton;
};
