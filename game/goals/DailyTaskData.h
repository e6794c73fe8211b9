// The daily event: seven days with a few tasks each. A day starts when its time has come and the previous day
// is done. One day after its end, the event restarts. Nothing is cached: the returned records are copies from
// the save.
#pragma once

#include <optional>
#include <vector>

#include "game/data/DBDailyInfo.h"
#include "game/data/DBDailyTaskInfo.h"
#include "game/data/DBMyDaily.h"
#include "game/data/DBMyDailyTask.h"
#include "game/goals/DailyTaskType.h"
#include "game/ui/RewardQueue.h"

struct DailyDBData {
    DBDailyInfo dailyInfo;
    DBMyDaily myDaily;
};

struct DailyTaskDBData {
    DailyTaskType type() const { return static_cast<DailyTaskType>(taskInfo.type); }
    bool isCompleted() const { return myTask.task_complete >= taskInfo.target; }

    DBDailyTaskInfo taskInfo;
    DBMyDailyTask myTask;
};

class DailyTaskData {
public:
    // Starts an event if there has been none, or if the pause after the last one is over.
    static void restoreDailyTaskData();
    // Counts a step for the current day's tasks of this type, or completes them if `complete` is set. False
    // when there is no such task. Callable from any thread, also in a transaction.
    static bool currentDailyTaskComplete(DailyTaskType type, bool complete = false);

    static int getCurrentRunningDayID();  // 0 when no day runs
    static std::vector<DailyDBData> getDailyDayData();
    static std::optional<DailyDBData> getDailyData(int dayId);
    static std::optional<DailyTaskDBData> getDailyTaskData(int taskId);
    static std::vector<DailyTaskDBData> getDailyTaskDataForDay(int dayId);

    // Both are false for a day without tasks.
    static bool isDailyTaskAllCompleted(int dayId);
    static bool isDailyTaskAllRewardClaimed(int dayId);
    static bool isDailyRewardClaimed(int dayId);  // true for an unknown day
    static bool isRewardDue(int dayId);         // whether the day or one of its tasks has an unclaimed reward
    static void unlockNewDailyData(int dayId);  // unlocks the day after this one
    static int getDailyTaskSkipCost(int taskId);  // in gems

    // Each pays at most once and returns false when nothing was paid.
    [[nodiscard]] static bool skipTask(int taskId);  // completes the current day's tasks of its type for gems
    [[nodiscard]] static bool claimTask(int taskId);
    [[nodiscard]] static bool claimDay(int dayId);  // including unclaimed rewards of its tasks
    // Returns the unclaimed rewards after an event and marks them as claimed.
    static RewardQueue::Reward takeUnclaimed();

    // In seconds.
    static int getDailyTaskEventStartTime();                // 0 before the first event
    static int getDailyTaskEventRemainingTime();            // negative after its end
    static int getDailyTaskEventRescheduleRemainingTime();  // until the next event; 0 during an event
    static int getDailyTaskUnlockRemainingTime(int unlockTime);
    static bool canDailyTaskEventReschedule();
};
