// A goal as defined by the designers.
#pragma once

#include "game/data/Row.h"

class DBGoalInfo : public DesignRow<DBGoalInfo> {
public:
    TABLE(goal_info, integer(goal_id),
          text(title),   // each "%@" is replaced by a name or number from `key`
          text(speech),  // spoken by the wizard when the goal becomes current; may be empty
          text(spare3),
          integer(type),        // a GoalType
          integer(steps),       // the count that completes the goal
          text(key),            // what the goal refers to, see GoalType
          integer(goal_level),  // minimum player level for listing the goal and guiding to it
          integer(goal_order),
          integer(goal_group),  // goals with the same group are paid together
          integer(guidance),    // 1: tutorial; 0: a tap elsewhere ends the guidance; below 0: no tap does
          text(reward),         // a resource list
          text(spare12), text(speech_extra), integer(spare14), integer(disable), text(c1), text(c2), text(c3),
          text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    static constexpr const char* order = "ORDER BY goal_level ASC, goal_order ASC";
    void afterReading();

    // All goals that aren't disabled.
    static std::vector<DBGoalInfo> getAllGoalInfo();
    static DBGoalInfo getGoalInfo(int goalId);
};
