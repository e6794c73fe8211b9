// The daily event: seven days of a few tasks each. A day runs once its time has come and the day before is done; a day
// after its end the event begins anew. Nothing is kept in memory: the records are copies of what the save holds now.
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
    // Starts an event when none has run yet, or when the wait after the last one is over.
    static void restoreDailyTaskData();
    // Counts a step for the running day's tasks of that type, or completes them. False when there was none to count.
    // Any thread; it joins the caller's transaction.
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
    static bool isRewardDue(int dayId);           // of the day or of one of its tasks
    static void unlockNewDailyData(int dayId);    // the day after it
    static int getDailyTaskSkipCost(int taskId);  // gems

    // Each pays once, and is false when nothing was paid.
    [[nodiscard]] static bool skipTask(int taskId);  // completes the running day's tasks of its type for gems
    [[nodiscard]] static bool claimTask(int taskId);
    [[nodiscard]] static bool claimDay(int dayId);  // with what its tasks have not paid yet
    static RewardQueue::Reward takeOwed();          // after the event: what is complete and not claimed

    // In seconds.
    static int getDailyTaskEventStartTime();      // 0 before the first event
    static int getDailyTaskEventRemainingTime();  // negative once it has ended
    static int getDailyTaskEventRescheduleRemainingTime();
    static int getDailyTaskUnlockRemainingTime(int unlockTime);
    static bool canDailyTaskEventReschedule();
};
