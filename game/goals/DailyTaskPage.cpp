#include "game/goals/DailyTaskPage.h"

#include <algorithm>

#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Times.h"
#include "game/data/ResourceList.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/GoalWidgets.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/ReadingDirection.h"
#include "game/ui/StorePanel.h"

using namespace GoalWidgets;

namespace {

// Relative to the middle of the page's upper edge.
constexpr TextPlace pageTitle{{-305, -54}, 38, {254, 0}, HAlign::left},
    clockCaption{{127, -54}, 25, {172, 62}, HAlign::right}, clockText{{223, -54}, 25};
constexpr float clockPlateWidth = 172;
constexpr float rowsDrop = 94, minRowStep = 156, maxRowStep = 258, rowGap = 8;
constexpr int rowCount = 3;
// Relative to the middle of the page's lower edge.
constexpr TextPlace rewardHint{{0, 168}, 26, {620, 0}};
constexpr Vec2 dayRewardPlace{0, 86};
// The cover of a locked day. From here on, places are relative to the middle of the named part.
constexpr PicturePlace padlock{{0, 110}};
constexpr TextPlace waitCaption{{0, 25}, 30, {600, 0}}, waitText{{0, -25}, 40},
    lockText{{0, -20}, 30, {600, 0}};
constexpr Vec2 unlockPlace{0, -110};
// A task's row. The text may be wrapped to two lines.
constexpr PicturePlace taskIcon{{-262, 1}};
constexpr TextPlace taskText{{-211, 27}, 27, {260, 60}, HAlign::left}, progressText{{-85, -32}, 24};
constexpr Vec2 taskRewardPlace{97, 0}, taskButton{227, 0};
constexpr float buttonRise = 34, stepForFullButtons = 172, largestButtonScale = 1.12f, skipScale = 0.8f;
// The card with a task's reward.
constexpr PicturePlace rewardIcon{{0, 14}}, rewardTick{{-37, 40}};
constexpr TextPlace rewardAmount{{0, -27}, 24, {74, 0}};
// The bar with the day's reward.
constexpr PicturePlace dayIcon{{-267, 1}, 66}, dayTick{{-300, 40}};
constexpr TextPlace dayReward{{-210, 0}, 30, {365, 0}};
constexpr Vec2 dayButton{230, 0};
constexpr float buttonTextSize = 26;

std::string fileOf(const char* name) {
    return imagesDailyTaskPath + name + ".png";
}

// The button is grey and disabled if `action` is empty.
ImageItem* addPageButton(DesignCanvas& canvas, const char* name, const char* file, const char* title, Vec2 at,
                         const std::function<void()>& action) {
    ImageItem* button = canvas.button(
        {.name = name, .picture = fileOf(file), .title = title, .titleSize = buttonTextSize, .at = at},
        action);
    button->setEnabled(action != nullptr);
    if (!action) PanelWidgets::addShader(static_cast<Sprite*>(button->normalPicture()));
    return button;
}

DesignCanvas* createPage(float height) {
    DesignCanvas* page = make<DesignCanvas>();
    Sprite* paper = page->picture(fileOf("daily-task-all-cell-bg"));
    paper->setScale(1, height / paper->size().height);
    return page;
}

float rowStepFor(float pageHeight) {
    return std::clamp((pageHeight - rowsDrop - rewardHint.at.y - rewardHint.size) / rowCount, minRowStep,
                      maxRowStep);
}

DesignCanvas& addLockedCover(DesignCanvas& page, Vec2 at, float height) {
    DesignCanvas& cover = DesignCanvas::within(page, at);
    Sprite* shade = cover.picture(fileOf("daily-task-unlock-layer"));
    shade->setScale(1, height / shade->size().height);
    cover.picture(fileOf("daily-task-unlock-icon"), padlock);
    return cover;
}

void addCountdown(DesignCanvas& cover, int until, std::function<void()> whenOver) {
    cover.text("Available in", waitCaption);
    cover.text(CountdownLabel::create(waitText.size, NumberTexts::getClockTimeString), waitText)
        ->runUntil(until, std::move(whenOver));
}

void addTaskReward(DesignCanvas& card, const DailyTaskDBData& task) {
    card.setName(DailyTaskPage::nameOfTaskReward(task.taskInfo.task_id));
    card.picture(fileOf("daily-task-reaward-bar"));
    if (const auto reward = ResourceList(task.taskInfo.reward); !reward.empty()) {
        card.picture(ResourceChip::pictureOf(reward.front().first), rewardIcon);
        card.text(NumberTexts::getStringFromValue(reward.front().second), rewardAmount);
    }
    if (task.myTask.claim_status == 1) card.picture(fileOf("daily-task-complete-icon"), rewardTick);
}

void addTask(DesignCanvas& row, float step, const DailyTaskDBData& task,
             const DailyTaskPage::Actions& actions) {
    const int done = task.myTask.task_complete, target = task.taskInfo.target;
    const float buttonScale = std::min(step / stepForFullButtons, largestButtonScale);
    const bool isClaimed = task.myTask.claim_status == 1, isReady = !isClaimed && task.isCompleted();
    Sprite* plate = row.picture(fileOf(isReady ? "daily-task-cell-ready" : "daily-task-cell-bg"));
    plate->setScale(1, (step - rowGap) / plate->size().height);
    row.picture(DailyTaskPage::iconOfTask(task), taskIcon);
    row.text(task.taskInfo.description, taskText);
    row.bar(fileOf("task-progress-bar-back"), fileOf("task-progress-bar"), progressText.at,
            percentageOf(done, target));
    row.text(std::to_string(done) + "/" + std::to_string(target), progressText);

    const auto addTaskButton = [&](const char* name, const char* file, const char* title, float rise,
                                   const std::function<void()>& action, float scale = 1) {
        const Vec2 place = taskButton + Vec2{0, rise * step / minRowStep};
        addPageButton(row, name, file, title, place, action)->setScale(buttonScale * scale);
    };
    if (isClaimed) {
        addTaskButton("completed", "btn-completed", "Completed", 0, {});
    } else if (isReady) {
        addTaskButton("collect", "btn-play-skip", "Collect", 0, std::bind_front(actions.claim, task));
    } else {
        const char* title = task.type() == DailyTaskType::watchVideo ? "Watch" : "Play";
        addTaskButton("play", "btn-play-skip", title, buttonRise, std::bind_front(actions.play, task));
        addTaskButton("skip", "btn-skip", "Skip", -buttonRise, std::bind_front(actions.skip, task),
                      skipScale);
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

DesignCanvas* DailyTaskPage::create(const DailyDBData& day, const Actions& actions, float height) {
    DesignCanvas* page = createPage(height);
    DesignCanvas &head = DesignCanvas::within(*page, {0, height / 2}),
                 &foot = DesignCanvas::within(*page, {0, -height / 2});
    Label* title = head.darkText(localized("Day %@ Tasks", day.dailyInfo.day_id), pageTitle);
    foot.darkText("Complete all tasks above to collect rewards", rewardHint);
    addDayReward(DesignCanvas::within(*page, dayRewardPlace - Vec2{0, height / 2}), day, actions);
    Label* caption = head.darkText("Event Ends in", clockCaption);
    Sprite* plate = head.picture(fileOf("event-time-bar"), {clockText.at, clockPlateWidth});
    CountdownLabel* clock = head.text(CountdownLabel::create(clockText.size), clockText);
    ReadingDirection::follow({title, caption, plate, clock});
    clock->runUntil(nowMinus(-DailyTaskData::getDailyTaskEventRemainingTime()), actions.eventEnded);

    const float step = rowStepFor(height), rows = rowCount * step;
    const Vec2 lockPlace{0, height / 2 - rowsDrop - rows / 2};
    if (DailyTaskData::getDailyTaskUnlockRemainingTime(day.myDaily.time_stamp) > 0) {
        DesignCanvas& cover = addLockedCover(*page, lockPlace, rows);
        addCountdown(cover, day.myDaily.time_stamp, actions.dayOpened);
        addPageButton(cover, "unlock", "btn-unlock-now", "Unlock Now", unlockPlace, {});
    } else if (day.myDaily.status != 1) {
        addLockedCover(*page, lockPlace, rows)
            .text("Complete previous Tasks to \n unlock new ones", lockText);
    } else {
        Vec2 place{0, height / 2 - rowsDrop - step / 2};
        for (const DailyTaskDBData& task : DailyTaskData::getDailyTaskDataForDay(day.dailyInfo.day_id)) {
            addTask(DesignCanvas::within(*page, place), step, task, actions);
            addTaskReward(DesignCanvas::within(*page, place + taskRewardPlace), task);
            place.y -= step;
        }
    }
    return page;
}

DesignCanvas* DailyTaskPage::createWaiting(int until, std::function<void()> whenOver, float height) {
    DesignCanvas* page = createPage(height);
    addCountdown(addLockedCover(*page, {}, rowCount * minRowStep), until, std::move(whenOver));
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
