#include "game/goals/GoalData.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Panels.h"
#include "game/app/Texts.h"
#include "game/data/DBUserInfo.h"
#include "game/data/IslandRecords.h"
#include "game/data/PlayerState.h"
#include "game/data/ResourceEventsManager.h"
#include "game/data/Resources.h"
#include "game/data/RewardData.h"
#include "game/data/Trade.h"
#include "game/goals/Goal.h"
#include "game/goals/GoalCompleteNotification.h"
#include "game/park/GameHud.h"
#include "game/reporting/PLOMNetworking.h"

GoalData::Pointer GoalData::create(int goalId) {
    const auto goal = std::make_shared<GoalData>();
    goal->goalInfo = DBGoalInfo::getGoalInfo(goalId);
    goal->myGoal = DBMyGoal::of(goalId);
    return goal;
}

GoalData::Pointer GoalData::create(GoalType type, std::string key, int guidance) {
    updateUserInfo("GoalData");
    const auto goal = std::make_shared<GoalData>();
    goal->goalInfo.type = static_cast<int>(type);
    goal->goalInfo.key = std::move(key);
    goal->goalInfo.guidance = guidance;
    return goal;
}

int GoalData::keyNumber(size_t position) const {
    const auto parts = componentsSeparatedByString(key(), ",");
    return position < parts.size() ? toInt(parts[position]) : 0;
}

void GoalData::updateGoal_Status(bool announce) {
    if (myGoal.goal_current_step < goalInfo.steps || myGoal.goal_status == DBMyGoal::paid) {
        myGoal.updateDatabase();
    } else if (waitsForGroup()) {
        myGoal.goal_status = DBMyGoal::reached;
        myGoal.updateDatabase();
        Trade::afterCommit([] { Goal::sharedManager()->findAllGoal(); });
    } else {
        completeWithGroup(announce);
    }
}

bool GoalData::waitsForGroup() const {
    return std::ranges::any_of(Goal::sharedManager()->openGoals, [this](const Pointer& other) {
        return other->goalInfo.goal_id != goalInfo.goal_id &&
               other->goalInfo.goal_group == goalInfo.goal_group;
    });
}

void GoalData::completeWithGroup(bool announce) {
    Goal* goals = Goal::sharedManager();
    List group{shared_from_this()};
    for (const Pointer& other : goals->reachedGoals)
        if (other.get() != this && other->goalInfo.goal_group == goalInfo.goal_group) group.push_back(other);

    RewardData sum;
    const bool isPaid = Trade::write([&] {
        for (const Pointer& goal : group) {
            const RewardData reward = RewardData::create(goal->goalInfo.reward);
            sum.coins += reward.coins;
            sum.foods += reward.foods;
            sum.bucks += reward.bucks;
            sum.experience += reward.experience;
            Trade::change(goal->myGoal).goal_status = DBMyGoal::paid;
            goal->myGoal.updateDatabase();
        }
        Resources* resources = Resources::sharedManager();
        resources->addResource(ResourceId::coins, sum.coins, announce);
        resources->addResource(ResourceId::bucks, sum.bucks, announce);
        resources->addResource(ResourceId::foods, sum.foods, announce);
        PlayerState::currentUser->experience += sum.experience;
        PlayerState::currentUser->updateDatabase(announce);
    });
    if (isPaid) Trade::afterCommit([self = shared_from_this(), sum] { self->announceCompletion(sum.bucks); });
}

void GoalData::announceCompletion(int gems) {
    if (gems > 0) ResourceEventsManager::getInstance()->addEvent("gaeBuckEarn", "Goal", "0", gems);
    if (goalInfo.guidance == 1) {
        const std::string id = std::to_string(goalInfo.goal_id);
        PLOMNetworking::getInstance()->sendUserActivity("GoalComplete" + id);
        PLOMNetworking::getInstance()->sendCustomEvent("goal_completed" + id);
    }
    Goal* goals = Goal::sharedManager();
    goals->findAllGoal();
    if (!IslandRecords::islandSceneReady) return;
    // If the tutorial has more goals, the wizard's next speech follows instead of a banner.
    if (!goals->guidedCandidates.empty()) return goals->showQuestAnimation();
    if (GoalCompleteNotification* banner = GoalCompleteNotification::sharedManager())
        banner->loadNewNotification(shared_from_this());
    else
        showOnHud(GoalCompleteNotification::create(shared_from_this()), 0);
    GameHud::loadDailyBonus();
}
