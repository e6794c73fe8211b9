#include "game/app/GoalRows.h"

#include "game/goals/DBGoalInfo.h"
#include "game/goals/DBMyGoal.h"

void createMissingGoalRows() {
    Transaction transaction(Databases::save);
    for (const DBGoalInfo& goal : DBGoalInfo::getAllGoalInfo()) DBMyGoal::of(goal.goal_id);
    transaction.commit();
}
