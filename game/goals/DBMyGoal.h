// The player's progress in a goal.
#pragma once

#include "game/data/Row.h"

class DBMyGoal : public SaveRow<DBMyGoal> {
public:
    enum Status { open = 0, reached = 2, paid = 3 };  // `reached`: waits for the other goals of its group

    TABLE(my_goal, integer(my_goal_id), integer(goal_id), integer(goal_current_step), integer(goal_status),
          text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    using SaveRow::create;
    // `id` is a my_goal_id if `byRowId`, otherwise a goal_id.
    static DBMyGoal create(int id, bool byRowId) {
        return byRowId ? create(id) : first("WHERE goal_id=?", id);
    }
    // Returns the goal's row; inserts one without progress if it is missing.
    static DBMyGoal of(int goalId) {
        DBMyGoal row = create(goalId, false);
        if (row.my_goal_id != 0) return row;
        row.goal_id = goalId;
        row.insertIntoDatabase();
        return row;
    }
};
