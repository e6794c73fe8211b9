// The second tab of the pass: the current level with its rewards, and below it the daily and weekly goals.
// Each has a button that claims its pass coins or leads to the place where it can be done.
#pragma once

#include "game/battlepass/RoyalPassMainPanel.h"

class CanvasList;

class RoyalPassGoals : public PassTab {
public:
    bool init(RoyalPassMainPanel& owner, Size room);
    void refresh() override;
    // Optional: shows the season's dragon beside the current level. Not called when the tab opens.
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
