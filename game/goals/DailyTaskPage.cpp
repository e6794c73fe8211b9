#include "game/goals/DailyTaskPage.h"

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Times.h"
#include "game/data/RewardData.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/GoalWidgets.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/ReadingDirection.h"
#include "game/ui/StorePanel.h"

using namespace GoalWidgets;

namespace {

// From the middle of the page.
constexpr TextPlace pageTitle{{0, 356}, 40, {620, 0}}, rewardHint{{0, -182}, 24, {620, 0}},
    clockCaption{{-5, -358}, 26, {310, 0}, HAlign::right}, clockText{{110, -358}, 28};
constexpr Vec2 firstRow{0, 246}, rowStep{0, -154}, lockPlace{0, 80}, dayRewardPlace{0, -260};
// Of the cover over a locked day.
constexpr PicturePlace padlock{{0, 110}};
constexpr TextPlace waitCaption{{0, 25}, 30, {600, 0}}, waitText{{0, -25}, 40},
    lockText{{0, -20}, 30, {600, 0}};
constexpr Vec2 unlockPlace{0, -110};
// Of a task's row.
constexpr PicturePlace taskIcon{{-263, 1}};
constexpr TextPlace taskText{{-210, 25}, 24, {262, 0}, HAlign::left}, progressText{{-87, -21}, 22};
constexpr Vec2 taskRewardPlace{105, 0}, onlyButton{238, 0}, upperButton{238, 27}, lowerButton{238, -26};
// Of the card with its reward.
constexpr PicturePlace rewardIcon{{0, 14}}, rewardTick{{-37, 40}};
constexpr TextPlace rewardAmount{{0, -27}, 24, {74, 0}};
// Of the bar with the day's reward.
constexpr PicturePlace dayIcon{{-267, 1}, 66}, dayTick{{-300, 40}};
constexpr TextPlace dayReward{{-210, 0}, 30, {365, 0}};
constexpr Vec2 dayButton{230, 0};
constexpr float buttonTextSize = 26;

std::string fileOf(const char* name) {
    return imagesDailyTaskPath + name + ".png";
}

// Without an action it is grey.
void addPageButton(DesignCanvas& canvas, const char* name, const char* file, const char* title, Vec2 at,
                   const std::function<void()>& action) {
    ImageItem* button = canvas.button(
        {.name = name, .picture = fileOf(file), .title = title, .titleSize = buttonTextSize, .at = at},
        action);
    button->setEnabled(action != nullptr);
    if (!action) PanelWidgets::addShader(static_cast<Sprite*>(button->normalPicture()));
}

DesignCanvas* createPaper() {
    DesignCanvas* page = make<DesignCanvas>();
    page->picture(fileOf("daily-task-all-cell-bg"));
    return page;
}

DesignCanvas& addLock(DesignCanvas& page, Vec2 at) {
    DesignCanvas& cover = DesignCanvas::within(page, at);
    cover.picture(fileOf("daily-task-unlock-layer"));
    cover.picture(fileOf("daily-task-unlock-icon"), padlock);
    return cover;
}

void addWait(DesignCanvas& cover, int until, std::function<void()> over) {
    cover.text("Available in", waitCaption);
    cover.text(CountdownLabel::create(waitText.size, NumberTexts::getClockTimeString), waitText)
        ->runUntil(until, std::move(over));
}

void addTaskReward(DesignCanvas& card, const DailyTaskDBData& task) {
    card.setName(DailyTaskPage::nameOfTaskReward(task.taskInfo.task_id));
    card.picture(fileOf("daily-task-reaward-bar"));
    if (const auto reward = RewardData::resourceReward(task.taskInfo.reward); !reward.empty()) {
        card.picture(ResourceChip::pictureOf(reward.front().first), rewardIcon);
        card.text(NumberTexts::getStringFromValue(reward.front().second), rewardAmount);
    }
    if (task.myTask.claim_status == 1) card.picture(fileOf("daily-task-complete-icon"), rewardTick);
}

void addTask(DesignCanvas& row, const DailyTaskDBData& task, const DailyTaskPage::Actions& actions) {
    const int done = task.myTask.task_complete, target = task.taskInfo.target;
    row.picture(fileOf("daily-task-cell-bg"));
    row.picture(DailyTaskPage::iconOfTask(task), taskIcon);
    row.text(task.taskInfo.description, taskText);
    row.bar(fileOf("task-progress-bar-back"), fileOf("task-progress-bar"), progressText.at,
            percentageOf(done, target));
    row.text(std::to_string(done) + "/" + std::to_string(target), progressText);

    if (task.myTask.claim_status == 1) {
        addPageButton(row, "completed", "btn-completed", "Completed", onlyButton, {});
    } else if (task.isCompleted()) {
        addPageButton(row, "collect", "btn-play-skip", "Collect", onlyButton,
                      std::bind_front(actions.claim, task));
    } else {
        const char* title = task.type() == DailyTaskType::watchVideo ? "Watch" : "Play";
        addPageButton(row, "play", "btn-play-skip", title, upperButton, std::bind_front(actions.play, task));
        addPageButton(row, "skip", "btn-skip", "Skip", lowerButton, std::bind_front(actions.skip, task));
    }
}

void addDayReward(DesignCanvas& bar, const DailyDBData& day, const DailyTaskPage::Actions& actions) {
    const int id = day.dailyInfo.day_id;
    bar.setName(DailyTaskPage::dayRewardName);
    bar.picture(fileOf("daily-reward-bar"));
    bar.picture(DailyTaskPage::iconOfDay(id), dayIcon);
    addRewardRow(bar, day.dailyInfo.reward, dayReward);
    if (day.myDaily.claim_status == 1) {
        bar.picture(fileOf("daily-task-complete-icon"), dayTick);
        addPageButton(bar, "completed", "btn-completed", "Completed", dayButton, {});
    } else if (DailyTaskData::isDailyTaskAllCompleted(id)) {
        const char* title = DailyTaskData::isDailyTaskAllRewardClaimed(id) ? "Collect" : "Collect All";
        addPageButton(bar, "collect-day", "btn-collect", title, dayButton,
                      std::bind_front(actions.claimDay, id));
    } else {
        addPageButton(bar, "collect-day", "btn-collect", "Collect", dayButton, {});
    }
}

}  // namespace

DesignCanvas* DailyTaskPage::create(const DailyDBData& day, const Actions& actions) {
    DesignCanvas* page = createPaper();
    page->darkText(localized("Day %@ Tasks", day.dailyInfo.day_id), pageTitle);
    page->darkText("Complete all tasks above to collect rewards", rewardHint);
    addDayReward(DesignCanvas::within(*page, dayRewardPlace), day, actions);
    Label* caption = page->darkText("Event Ends in", clockCaption);
    Sprite* plate = page->picture(fileOf("event-time-bar"), {clockText.at});
    CountdownLabel* clock = page->text(CountdownLabel::create(clockText.size), clockText);
    ReadingDirection::follow({caption, plate, clock});
    clock->runUntil(stampBefore(-DailyTaskData::getDailyTaskEventRemainingTime()), actions.eventEnded);

    if (DailyTaskData::getDailyTaskUnlockRemainingTime(day.myDaily.time_stamp) > 0) {
        DesignCanvas& cover = addLock(*page, lockPlace);
        addWait(cover, day.myDaily.time_stamp, actions.dayOpened);
        addPageButton(cover, "unlock", "btn-unlock-now", "Unlock Now", unlockPlace, {});
    } else if (day.myDaily.status != 1) {
        addLock(*page, lockPlace).text("Complete previous Tasks to \n unlock new ones", lockText);
    } else {
        Vec2 place = firstRow;
        for (const DailyTaskDBData& task : DailyTaskData::getDailyTaskDataForDay(day.dailyInfo.day_id)) {
            addTask(DesignCanvas::within(*page, place), task, actions);
            addTaskReward(DesignCanvas::within(*page, place + taskRewardPlace), task);
            place = place + rowStep;
        }
    }
    return page;
}

DesignCanvas* DailyTaskPage::createWaiting(int until, std::function<void()> over) {
    DesignCanvas* page = createPaper();
    addWait(addLock(*page, {}), until, std::move(over));
    return page;
}

std::string DailyTaskPage::iconOfTask(const DailyTaskDBData& task) {
    return imagesDailyTaskIconPath + "icon-task-type-" + std::to_string(task.taskInfo.type) + ".png";
}

std::string DailyTaskPage::iconOfDay(int dayId) {
    return imagesDailyTaskIconPath + "icon-reward-day-" + std::to_string(dayId) + ".png";
}

std::string DailyTaskPage::nameOfTaskReward(int taskId) {
    return "task-reward-" + std::to_string(taskId);
}
