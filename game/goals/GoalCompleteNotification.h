// The banner that slides in beside the goal button when a goal was completed and paid. Many goals are reached in a fight or
// in a panel: it waits until its place on the island can be seen and no daily task's bar lies over it. There is one at most; further completions follow it.
#pragma once

#include <deque>

#include "game/goals/GoalData.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class GoalCompleteNotification : public StorePanel {
public:
    static GoalCompleteNotification* sharedManager() { return findOpen<GoalCompleteNotification>(); }
    static GoalCompleteNotification* create(GoalData::Pointer goal) {
        return make<GoalCompleteNotification>(std::move(goal));
    }
    bool init(GoalData::Pointer goal);

    void update(float) override;
    void loadNewNotification(GoalData::Pointer goal) { completed.push_back(std::move(goal)); }

private:
    Vec2 restingPlace() const;
    void loadNotification(const GoalData& goal);
    void removeAnimation();

    std::deque<GoalData::Pointer> completed;  // not shown yet
    WeakPtr<DesignCanvas> banner;
};
