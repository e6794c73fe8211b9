// The calendar of thirty days. "Check In" opens a pop-up with the next available reward, which "Claim" pays.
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
    // Adds a letter icon to the top bar. Currently unused; there is no mail.
    void loadSystemMail();

private:
    void initBonuses();
    void showState();  // updates cells, progress, button and countdown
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
