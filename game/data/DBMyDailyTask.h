// The player's state for a task of the daily event. Without a row, the task's day hasn't been reached yet.
#pragma once

#include "game/data/Row.h"

class DBMyDailyTask : public SaveRow<DBMyDailyTask> {
public:
    TABLE(active_daily_task, integer(active_id), integer(task_id),
          integer(task_complete),  // progress
          integer(status),         // 1 target reached
          integer(claim_status),   // 1 reward taken
          text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    using SaveRow::create;
    // `id` is the row's own key or, without `byActiveId`, the id of the task.
    static DBMyDailyTask create(int id, bool byActiveId) {
        return byActiveId ? create(id) : first("WHERE task_id=?", id);
    }
};
