#include "game/goals/GoalRows.h"

#include "game/data/Trade.h"
#include "game/goals/DBGoalInfo.h"
#include "game/goals/DBMyGoal.h"

void createMissingGoalRows() {
    // If saving fails, a missing row is created when its goal is first used.
    (void)Trade::write([] {
        for (const DBGoalInfo& goal : DBGoalInfo::getAllGoalInfo()) DBMyGoal::of(goal.goal_id);
    });
}
