#include "game/goals/GoalRows.h"

#include "game/data/Trade.h"
#include "game/goals/DBGoalInfo.h"
#include "game/goals/DBMyGoal.h"

void createMissingGoalRows() {
    // A row that is still missing is made when its goal is first asked for.
    (void)Trade::write([] {
        for (const DBGoalInfo& goal : DBGoalInfo::getAllGoalInfo()) DBMyGoal::of(goal.goal_id);
    });
}
