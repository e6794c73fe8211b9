// The second tab of the pass: the current level with its rewards, and below it the daily and weekly goals.
// Each goal has a button that claims its pass coins or opens the place where it can be achieved.
#pragma once

#include "game/battlepass/RoyalPassMainPanel.h"

class CanvasList;

class RoyalPassGoals : public PassTab {
public:
    bool init(RoyalPassMainPanel& owner, Size room);
    void refresh() override;
    // Shows the season's dragon beside the current level. Currently not used.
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
