// The banner beside the goal button when a goal was completed and paid. Many goals are completed in battles
// or panels, so the banner waits until it would be visible and no daily task's message is in its place. There
// is only one banner; it shows further goals one after another, but not more than a few.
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
    void loadNewNotification(GoalData::Pointer goal);  // adds it to the queue

private:
    Vec2 restingPlace() const;
    void loadNotification(const GoalData& goal);
    void removeAnimation();

    std::deque<GoalData::Pointer> waiting;  // not shown yet
    WeakPtr<DesignCanvas> banner;
};
