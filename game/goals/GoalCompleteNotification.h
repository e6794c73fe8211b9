// The banner that slides in beside the goal button when a goal was completed and paid. There is one at most; a further
// completion takes it over.
#pragma once

#include "game/goals/GoalData.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

class GoalCompleteNotification : public StorePanel {
public:
    static GoalCompleteNotification* sharedManager() { return findOpen<GoalCompleteNotification>(); }
    static GoalCompleteNotification* create(GoalData::Pointer goal) {
        return make<GoalCompleteNotification>(std::move(goal));
    }
    using StorePanel::init;
    virtual bool init(GoalData::Pointer goal);

    void loadNewNotification(GoalData::Pointer goal);

private:
    void loadNotification(const GoalData& goal);
    void removeAnimation();

    WeakPtr<DesignCanvas> banner;
};
