// A task of the daily event.
#pragma once

#include "game/data/Row.h"

class DBDailyTaskInfo : public DesignRow<DBDailyTaskInfo> {
public:
    TABLE(daily_task_info, integer(task_id), text(description), integer(day_id),
          integer(type),    // a DailyTaskType
          integer(target),  // how often the player must do it
          text(reward),     // a resource list
          text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    static const std::vector<DBDailyTaskInfo>& getAllDailyTaskInfo() { return all(); }
    static DBDailyTaskInfo getDailyTaskInfo(int taskId) { return create(taskId); }
    static std::vector<DBDailyTaskInfo> getDailyTaskForDay(int dayId) {
        return allWhere([dayId](const DBDailyTaskInfo& task) { return task.day_id == dayId; });
    }
};
