#include "game/goals/DailyTaskData.h"

#include <algorithm>

#include "engine/core/EngineThread.h"
#include "engine/files/Settings.h"
#include "game/app/Times.h"
#include "game/data/NumberRecord.h"
#include "game/data/Resources.h"
#include "game/data/StartStamp.h"
#include "game/data/Trade.h"
#include "game/goals/DailyTaskToast.h"

using namespace engine;

namespace {

constexpr const char *startKey = "Daily_Task_Event_Start_Time", *replacedKey = "Daily_Task_Event_Replaced";
constexpr int eventSeconds = 7 * daySeconds, cycleSeconds = 8 * daySeconds, defaultSkipCost = 100;

// Adds the player's row to the save if it is missing.
DailyDBData recordOf(const DBDailyInfo& info) {
    DailyDBData day{info, DBMyDaily::create(info.day_id, false)};
    day.myDaily.day_id = info.day_id;
    if (day.myDaily.active_id == 0) day.myDaily.insertIntoDatabase();
    return day;
}

DailyTaskDBData recordOf(const DBDailyTaskInfo& info) {
    DailyTaskDBData task{info, DBMyDailyTask::create(info.task_id, false)};
    task.myTask.task_id = info.task_id;
    if (task.myTask.active_id == 0) task.myTask.insertIntoDatabase();
    return task;
}

// Sets the start times of the event and its days, which follow one another.
void setStartTimes(int start) {
    Settings::setInt(startKey, start);
    for (DailyDBData& day : DailyTaskData::getDailyDayData()) {
        day.myDaily.time_stamp = start;
        day.myDaily.updateDatabase();
        start = stampAfter(start, day.dailyInfo.duration);
    }
}

std::vector<DailyTaskDBData> allTasks() {
    std::vector<DailyTaskDBData> tasks;
    for (const DBDailyTaskInfo& info : DBDailyTaskInfo::getAllDailyTaskInfo())
        tasks.push_back(recordOf(info));
    return tasks;
}

// Returns the event's start time and the player's progress, for resumeReplacedEvent().
std::string eventRecord() {
    std::vector<int> numbers{DailyTaskData::getDailyTaskEventStartTime()};
    for (const DailyDBData& day : DailyTaskData::getDailyDayData())
        numbers.insert(numbers.end(), {day.myDaily.status, day.myDaily.claim_status});
    for (const DailyTaskDBData& task : allTasks())
        numbers.insert(numbers.end(),
                       {task.myTask.task_complete, task.myTask.status, task.myTask.claim_status});
    return NumberRecord::write(numbers);
}

// If the current event started only because the clock was ahead, and nothing has been done in it, restores
// the previous one.
bool resumeReplacedEvent() {
    const std::vector<int> numbers = NumberRecord::read(Settings::getText(replacedKey));
    auto tasks = allTasks();
    const auto isBegun = [](const DailyTaskDBData& task) { return task.myTask.task_complete > 0; };
    if (numbers.size() != 1 + 2 * DBDailyInfo::getAllDailyInfo().size() + 3 * tasks.size() ||
        secondsUntil(numbers[0]) > 0 || std::ranges::any_of(tasks, isBegun))
        return false;
    auto next = numbers.begin();
    setStartTimes(*next++);
    for (DailyDBData& day : DailyTaskData::getDailyDayData()) {
        day.myDaily.status = *next++;
        day.myDaily.claim_status = *next++;
        day.myDaily.updateDatabase();
    }
    for (DailyTaskDBData& task : tasks) {
        task.myTask.task_complete = *next++;
        task.myTask.status = *next++;
        task.myTask.claim_status = *next++;
        task.myTask.updateDatabase();
    }
    return true;
}

bool startEvent() {
    if (!RewardQueue::grantUnclaimed({DailyTaskData::takeUnclaimed})) return false;
    Settings::setText(replacedKey, eventRecord());
    setStartTimes(getTime());
    bool isFirst = true;
    for (DailyDBData& day : DailyTaskData::getDailyDayData()) {
        day.myDaily.status = std::exchange(isFirst, false) ? 1 : 0;
        day.myDaily.claim_status = 0;
        day.myDaily.updateDatabase();
    }
    for (DailyTaskDBData& task : allTasks()) {
        task.myTask.task_complete = task.myTask.status = task.myTask.claim_status = 0;
        task.myTask.updateDatabase();
    }
    return true;
}

}  // namespace

void DailyTaskData::restoreDailyTaskData() {
    if (secondsUntil(getDailyTaskEventStartTime()) > 0 && isClockSet())
        (void)Trade::write(resumeReplacedEvent);
    if (canDailyTaskEventReschedule())
        (void)Trade::write(startEvent);  // if that fails, it is tried again at the next start
    else if (secondsUntil(getDailyTaskEventStartTime()) > monthAhead && isClockSet())
        (void)Trade::write([] { setStartTimes(getTime()); });  // the clock was set back; the progress is kept
}

bool DailyTaskData::currentDailyTaskComplete(DailyTaskType type, bool complete) {
    restoreDailyTaskData();  // starts the next event if it became due while the game was running
    if (getDailyTaskEventRemainingTime() < 1) return false;
    // No message for videos and chests, because the player sees that they count.
    const bool showsToast =
        !complete && type != DailyTaskType::watchVideo && type != DailyTaskType::openChest;
    bool isCounted = false;
    const bool isSaved = Trade::write([&] {
        const int dayId = getCurrentRunningDayID();
        for (DailyTaskDBData& task : getDailyTaskDataForDay(dayId)) {
            if (task.type() != type || task.isCompleted()) continue;
            task.myTask.task_complete = complete ? task.taskInfo.target : task.myTask.task_complete + 1;
            if (task.isCompleted()) task.myTask.status = 1;
            task.myTask.updateDatabase();
            isCounted = true;
            if (showsToast)
                Trade::afterCommit([task] { runOnEngineThread([task] { notifyDailyTaskCompleted(task); }); });
        }
        if (isCounted && isDailyTaskAllCompleted(dayId)) unlockNewDailyData(dayId);
    });
    return isSaved && isCounted;
}

int DailyTaskData::getCurrentRunningDayID() {
    int running = 0;
    for (const DailyDBData& day : getDailyDayData())
        if (day.myDaily.status == 1 && secondsUntil(day.myDaily.time_stamp) <= 0)
            running = day.dailyInfo.day_id;
    return running;
}

std::vector<DailyDBData> DailyTaskData::getDailyDayData() {
    std::vector<DailyDBData> days;
    for (const DBDailyInfo& info : DBDailyInfo::getAllDailyInfo()) days.push_back(recordOf(info));
    return days;
}

std::optional<DailyDBData> DailyTaskData::getDailyData(int dayId) {
    const DBDailyInfo* info = DBDailyInfo::find(dayId);
    return info ? std::optional(recordOf(*info)) : std::nullopt;
}

std::optional<DailyTaskDBData> DailyTaskData::getDailyTaskData(int taskId) {
    const DBDailyTaskInfo* info = DBDailyTaskInfo::find(taskId);
    return info ? std::optional(recordOf(*info)) : std::nullopt;
}

std::vector<DailyTaskDBData> DailyTaskData::getDailyTaskDataForDay(int dayId) {
    std::vector<DailyTaskDBData> tasks;
    for (const DBDailyTaskInfo& info : DBDailyTaskInfo::getDailyTaskForDay(dayId))
        tasks.push_back(recordOf(info));
    return tasks;
}

bool DailyTaskData::isDailyTaskAllCompleted(int dayId) {
    const auto tasks = getDailyTaskDataForDay(dayId);
    return !tasks.empty() && std::ranges::all_of(tasks, &DailyTaskDBData::isCompleted);
}

bool DailyTaskData::isDailyTaskAllRewardClaimed(int dayId) {
    const auto tasks = getDailyTaskDataForDay(dayId);
    return !tasks.empty() && std::ranges::all_of(tasks, [](const DailyTaskDBData& task) {
        return task.isCompleted() && task.myTask.claim_status == 1;
    });
}

bool DailyTaskData::isDailyRewardClaimed(int dayId) {
    const auto day = getDailyData(dayId);
    return !day || day->myDaily.claim_status != 0;
}

bool DailyTaskData::isRewardDue(int dayId) {
    const auto tasks = getDailyTaskDataForDay(dayId);
    return (isDailyTaskAllCompleted(dayId) && !isDailyRewardClaimed(dayId)) ||
           std::ranges::any_of(tasks, [](const DailyTaskDBData& task) {
               return task.isCompleted() && task.myTask.claim_status == 0;
           });
}

void DailyTaskData::unlockNewDailyData(int dayId) {
    for (DailyDBData& day : getDailyDayData()) {
        if (day.dailyInfo.day_id <= dayId) continue;
        day.myDaily.status = 1;
        day.myDaily.updateDatabase();
        return;
    }
}

int DailyTaskData::getDailyTaskSkipCost(int taskId) {
    const DBDailyTaskInfo* task = DBDailyTaskInfo::find(taskId);
    const DBDailyInfo* day = task ? DBDailyInfo::find(task->day_id) : nullptr;
    const auto reward = ResourceList(day ? day->reward : "");
    return reward.empty() ? defaultSkipCost : reward.front().second / 2;
}

bool DailyTaskData::skipTask(int taskId) {
    const auto task = getDailyTaskData(taskId);
    if (!task || task->isCompleted() || task->taskInfo.day_id != getCurrentRunningDayID()) return false;
    return Trade::pay(ResourceId::bucks, getDailyTaskSkipCost(taskId),
                      {"DailyTaskSkip", std::to_string(taskId), "gaeBucksSpend"},
                      [&] { return currentDailyTaskComplete(task->type(), true); });
}

bool DailyTaskData::claimTask(int taskId) {
    auto task = getDailyTaskData(taskId);
    if (!task || !task->isCompleted() || task->myTask.claim_status != 0) return false;
    task->myTask.claim_status = 1;
    return Trade::grant(task->taskInfo.reward, {}, [&] { return task->myTask.updateDatabase(); });
}

bool DailyTaskData::claimDay(int dayId) {
    auto day = getDailyData(dayId);
    if (!day || !isDailyTaskAllCompleted(dayId) || day->myDaily.claim_status != 0) return false;
    day->myDaily.claim_status = 1;
    return Trade::grant(day->dailyInfo.reward, {}, [&] {
        for (const DailyTaskDBData& task : getDailyTaskDataForDay(dayId))
            if (task.myTask.claim_status == 0 && !claimTask(task.taskInfo.task_id)) return false;
        return day->myDaily.updateDatabase();
    });
}

RewardQueue::Reward DailyTaskData::takeUnclaimed() {
    RewardQueue::Reward unclaimed;
    if (getDailyTaskEventRemainingTime() > 0) return unclaimed;
    const auto take = [&unclaimed](auto& record, const std::string& reward) {
        if (record.claim_status != 0) return;
        record.claim_status = 1;
        record.updateDatabase();
        unclaimed.resources += reward;
    };
    for (DailyDBData& day : getDailyDayData()) {
        for (DailyTaskDBData& task : getDailyTaskDataForDay(day.dailyInfo.day_id))
            if (task.isCompleted()) take(task.myTask, task.taskInfo.reward);
        if (isDailyTaskAllCompleted(day.dailyInfo.day_id)) take(day.myDaily, day.dailyInfo.reward);
    }
    return unclaimed;
}

int DailyTaskData::getDailyTaskEventStartTime() {
    return Settings::getInt(startKey);
}

int DailyTaskData::getDailyTaskEventRemainingTime() {
    return secondsUntil(stampAfter(getDailyTaskEventStartTime(), eventSeconds));
}

int DailyTaskData::getDailyTaskEventRescheduleRemainingTime() {
    return getDailyTaskEventRemainingTime() < 0
               ? secondsUntil(stampAfter(getDailyTaskEventStartTime(), cycleSeconds))
               : 0;
}

int DailyTaskData::getDailyTaskUnlockRemainingTime(int unlockTime) {
    return std::max(0, secondsUntil(unlockTime));
}

bool DailyTaskData::canDailyTaskEventReschedule() {
    return secondsSince(getDailyTaskEventStartTime()) >= cycleSeconds;
}
