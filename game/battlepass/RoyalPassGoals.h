// The second tab of the pass: the level in progress with its rewards, and below it the daily and weekly goals. Each has a
// button that pays its pass coins, or that leads to where it can be met.
#pragma once

#include "game/battlepass/RoyalPassMainPanel.h"

class CanvasList;

class RoyalPassGoals : public PassTab {
public:
    bool init(RoyalPassMainPanel& owner, Size room);
    void refresh() override;
    // The season's dragon beside the level in progress; the tab opens without it.
    void loadExclusiveProduct();

private:
    void loadGoalList();
    void loadGoal(DesignCanvas& row, RoyalPassGoalData& goal);
    void loadCurrentStatus();
    void claimCallBack(RoyalPassGoalData& goal);

    WeakPtr<RoyalPassMainPanel> panel;
    WeakPtr<CanvasList> list;
    WeakPtr<Node> status, exclusiveCard;
};
