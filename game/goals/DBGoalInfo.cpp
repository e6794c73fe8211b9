#include "game/goals/DBGoalInfo.h"

#include "game/app/GemPrice.h"
#include "game/data/PlayerState.h"

void DBGoalInfo::afterReading() {
    if (PlayerState::bucksOnlyPrices) reward = getBucksOnlyPrice(reward, 1).text();
}

std::vector<DBGoalInfo> DBGoalInfo::getAllGoalInfo() {
    return allWhere([](const DBGoalInfo& goal) { return goal.disable == 0; });
}

DBGoalInfo DBGoalInfo::getGoalInfo(int goalId) {
    const DBGoalInfo* goal = find(goalId);
    return goal && goal->disable == 0 ? *goal : create();
}
