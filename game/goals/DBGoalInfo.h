// A goal as the designers have written it.
#pragma once

#include "game/data/Row.h"

class DBGoalInfo : public DesignRow<DBGoalInfo> {
public:
    TABLE(goal_info, integer(goal_id),
          text(title),   // "%@" stands for what the key names
          text(speech),  // of the wizard, when the goal's turn comes; may be empty
          text(spare3),
          integer(type),        // a GoalType
          integer(steps),       // the count that completes it
          text(key),            // what it is about
          integer(goal_level),  // player level from which it is listed and guided
          integer(goal_order),
          integer(goal_group),  // goals of one group pay out together
          integer(guidance),    // 1 guided; 0 any tap elsewhere ends its guidance; below 0 none does
          text(reward),         // a resource list
          text(spare12), text(speech_extra), integer(spare14), integer(disable), text(c1), text(c2), text(c3),
          text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    static constexpr const char* order = "ORDER BY goal_level ASC, goal_order ASC";
    void afterReading();

    // Of the goals that are in use.
    static std::vector<DBGoalInfo> getAllGoalInfo();
    static DBGoalInfo getGoalInfo(int goalId);
};
