// The calendar of thirty days. "Check In" brings a pop-up with the next open day's reward, and "Claim" pays it.
#pragma once

#include <vector>

#include "game/goals/DailyCalendar.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class DailyBonus;

class DailyBonusPanel : public StorePanel {
public:
    static DailyBonusPanel* create() { return make<DailyBonusPanel>(); }
    bool init() override;
    // A letter on the top bar, for a caller that wants one. There is no mail behind it.
    void loadSystemMail();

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
    WeakPtr<DesignCanvas> stage, claimPanel;
    WeakPtr<Node> claimBlocker, claimItem, timerLabel;
    WeakPtr<Label> progressLabel;
    WeakPtr<ImageItem> checkInButton, claimButton;
};
