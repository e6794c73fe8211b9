#include "game/goals/DailyTaskPage.h"

#include "engine/scene/ProgressBar.h"
#include "game/app/Constants.h"
#include "game/app/LocalizationManager.h"
#include "game/app/Times.h"
#include "game/data/RewardData.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/GoalWidgets.h"
#include "game/ui/CountdownLabel.h"
#include "game/ui/StorePanel.h"

using namespace GoalWidgets;

namespace {

// On the page.
constexpr float middleX = 345, titleY = 770, firstRowY = 660, rowStep = 145, lockY = 490, rewardY = 150,
                hintY = 228;
constexpr Vec2 clockPlace{455, 52}, clockCaptionPlace{340, 52};
constexpr float pageRoom = 620, rowRewardX = 450;
constexpr Color4B ink{95, 55, 30};
// On a row.
constexpr Vec2 iconPlace{62, 66}, textPlace{115, 90}, progressPlace{238, 44};
constexpr float textRoom = 262, buttonX = 563, upperY = 92, lowerY = 39, singleY = 65;
// On the bar of the day's reward.
constexpr Vec2 dayIconPlace{58, 61}, dayRewardPlace{115, 60}, collectPlace{555, 60};
constexpr float dayRewardRoom = 365;

std::string picture(const char* name) {
    return imagesDailyTaskPath + name + ".png";
}

Label* addInk(Node& page, std::string_view text, float size, Vec2 at, float room) {
    Label* label = page.add(PanelTexts::createLabel(text, size), at);
    label->setTextColor(ink);
    label->shrinkToFit({room, 0});
    return label;
}

// Without an action it is grey.
void addPageButton(Node& parent, const char* name, const char* file, const char* title, Vec2 at,
                   const std::function<void()>& action) {
    ImageItem* button = addButton(
        parent,
        {.name = name, .picture = picture(file), .title = title, .titleSize = 26, .at = at, .scale = 1},
        action);
    button->setEnabled(action != nullptr);
    if (!action) PanelWidgets::addShader(static_cast<Sprite*>(button->normalPicture()));
}

Sprite* addLock(Node& page, float y) {
    Sprite* cover = addPicture(page, picture("daily-task-unlock-layer"), {middleX, y});
    addPicture(*cover, picture("daily-task-unlock-icon"), cover->middle() + Vec2{0, 110});
    return cover;
}

void addWait(Node& cover, int until, std::function<void()> over) {
    addText(cover, "Available in", 30, cover.middle() + Vec2{0, 25}, pageRoom);
    cover.add(CountdownLabel::create(40, NumberTexts::getClockTimeString), cover.middle() - Vec2{0, 25})
        ->runUntil(until, std::move(over));
}

void addTaskReward(Node& page, const DailyTaskDBData& task, float y) {
    Sprite* card = addPicture(page, picture("daily-task-reaward-bar"), {rowRewardX, y});
    card->setName(DailyTaskPage::nameOfTaskReward(task.taskInfo.task_id));
    if (const auto reward = RewardData::resourceReward(task.taskInfo.reward); !reward.empty()) {
        addPicture(*card, ResourceChip::pictureOf(reward.front().first), card->middle() + Vec2{0, 14});
        addText(*card, NumberTexts::getStringFromValue(reward.front().second), 24,
                card->middle() - Vec2{0, 27}, 74);
    }
    if (task.myTask.claim_status == 1) addPicture(*card, picture("daily-task-complete-icon"), {8, 95});
}

void addTask(Node& page, const DailyTaskDBData& task, float y, const DailyTaskPage::Actions& actions) {
    Sprite& row = *addPicture(page, picture("daily-task-cell-bg"), {middleX, y});
    const int done = task.myTask.task_complete, target = std::max(1, task.taskInfo.target);
    addPicture(row, imagesDailyTaskIconPath + "icon-task-type-" + std::to_string(task.taskInfo.type) + ".png",
               iconPlace);
    addLeftText(row, task.taskInfo.description, 24, textPlace, textRoom);
    Sprite* frame = addPicture(row, picture("task-progress-bar-back"), progressPlace);
    ProgressBar* fill =
        frame->add(ProgressBar::create(Sprite::create(picture("task-progress-bar"))), frame->middle());
    fill->setBar({0, 0.5f}, {1, 0});
    fill->setPercentage(static_cast<float>(done * 100 / target));
    addText(*frame, std::to_string(done) + "/" + std::to_string(target), 22, frame->middle(), 0);
    addTaskReward(page, task, y);

    if (task.myTask.claim_status == 1) {
        addPageButton(row, "completed", "btn-completed", "Completed", {buttonX, singleY}, {});
    } else if (task.isCompleted()) {
        addPageButton(row, "collect", "btn-play-skip", "Collect", {buttonX, singleY},
                      std::bind_front(actions.claim, task));
    } else {
        const char* title = task.type() == DailyTaskType::watchVideo ? "Watch" : "Play";
        addPageButton(row, "play", "btn-play-skip", title, {buttonX, upperY},
                      std::bind_front(actions.play, task));
        addPageButton(row, "skip", "btn-skip", "Skip", {buttonX, lowerY},
                      std::bind_front(actions.skip, task));
    }
}

void addDayReward(Node& page, const DailyDBData& day, const DailyTaskPage::Actions& actions) {
    const int id = day.dailyInfo.day_id;
    addInk(page, "Complete all tasks above to collect rewards", 24, {middleX, hintY}, pageRoom);
    Sprite& bar = *addPicture(page, picture("daily-reward-bar"), {middleX, rewardY});
    bar.setName(DailyTaskPage::dayRewardName);
    addPicture(bar, imagesDailyTaskIconPath + "icon-reward-day-" + std::to_string(id) + ".png", dayIconPlace,
               0.55f);
    addRewardRow(bar, day.dailyInfo.reward, 30, dayRewardPlace, dayRewardRoom);

    if (day.myDaily.claim_status == 1) {
        addPicture(bar, picture("daily-task-complete-icon"), {25, 100});
        addPageButton(bar, "completed", "btn-completed", "Completed", collectPlace, {});
    } else if (DailyTaskData::isDailyTaskAllCompleted(id)) {
        const char* title = DailyTaskData::isDailyTaskAllRewardClaimed(id) ? "Collect" : "Collect All";
        addPageButton(bar, "collect-day", "btn-collect", title, collectPlace,
                      std::bind_front(actions.claimDay, id));
    } else {
        addPageButton(bar, "collect-day", "btn-collect", "Collect", collectPlace, {});
    }
}

}  // namespace

Sprite* DailyTaskPage::create(const DailyDBData& day, const Actions& actions) {
    Sprite* page = Sprite::create(picture("daily-task-all-cell-bg"));
    addInk(*page, localized("Day %@ Tasks", day.dailyInfo.day_id), 40, {middleX, titleY}, pageRoom);
    addDayReward(*page, day, actions);
    addInk(*page, "Event Ends in", 26, clockCaptionPlace, pageRoom / 2)->setAnchor(1, 0.5f);
    Sprite* clock = addPicture(*page, picture("event-time-bar"), clockPlace);
    clock->add(CountdownLabel::create(28), clock->middle())
        ->runUntil(stampBefore(-DailyTaskData::getDailyTaskEventRemainingTime()), actions.eventEnded);

    if (DailyTaskData::getDailyTaskUnlockRemainingTime(day.myDaily.time_stamp) > 0) {
        Sprite& cover = *addLock(*page, lockY);
        addWait(cover, day.myDaily.time_stamp, actions.dayOpened);
        addPageButton(cover, "unlock", "btn-unlock-now", "Unlock Now", cover.middle() - Vec2{0, 110}, {});
    } else if (day.myDaily.status != 1) {
        Sprite& cover = *addLock(*page, lockY);
        addText(cover, "Complete previous Tasks to \n unlock new ones", 30, cover.middle() - Vec2{0, 20},
                pageRoom);
    } else {
        float y = firstRowY;
        for (const DailyTaskDBData& task : DailyTaskData::getDailyTaskDataForDay(day.dailyInfo.day_id)) {
            addTask(*page, task, y, actions);
            y -= rowStep;
        }
    }
    return page;
}

Sprite* DailyTaskPage::createWaiting(int until, std::function<void()> over) {
    Sprite* page = Sprite::create(picture("daily-task-all-cell-bg"));
    addWait(*addLock(*page, page->middle().y), until, std::move(over));
    return page;
}

std::string DailyTaskPage::nameOfTaskReward(int taskId) {
    return "task-reward-" + std::to_string(taskId);
}
