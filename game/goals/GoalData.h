// A goal with the player's progress, and its rules for completion and payment. Owned by Goal. Records without
// an id are only used to guide the player to a prerequisite and are never stored.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "game/goals/DBGoalInfo.h"
#include "game/goals/DBMyGoal.h"
#include "game/goals/GoalType.h"

class GoalData : public std::enable_shared_from_this<GoalData> {
public:
    using Pointer = std::shared_ptr<GoalData>;
    using List = std::vector<Pointer>;

    static Pointer create(int goalId);
    static Pointer create(GoalType type, std::string key, int guidance);  // for guidance only

    GoalType type() const { return static_cast<GoalType>(goalInfo.type); }
    const std::string& key() const { return goalInfo.key; }
    // A number in the key: for "2830,2" number 0 is 2830 and number 1 is 2. 0 when it is missing.
    int keyNumber(size_t position = 0) const;

    // Saves the progress and pays a completed goal. `announce` logs and shows the reward.
    void updateGoal_Status(bool announce);

    DBGoalInfo goalInfo;
    DBMyGoal myGoal;

private:
    bool waitsForGroup() const;
    void completeWithGroup(bool announce);
    void announceCompletion(int gems);
};
