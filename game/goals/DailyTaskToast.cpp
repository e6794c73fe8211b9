#include "game/goals/DailyTaskToast.h"

#include "engine/action/Action.h"
#include "engine/scene/ProgressBar.h"
#include "game/app/Constants.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/GoalWidgets.h"
#include "game/park/GameHud.h"
#include "game/ui/Layout.h"

using namespace GoalWidgets;

namespace {

constexpr int toastZ = 100;
constexpr Vec2 iconPlace{54, 56}, textPlace{105, 75}, framePlace{228, 36};
constexpr float textSize = 24, textRoom = 430;
constexpr float slideSeconds = 0.5f, fillSeconds = 0.25f, restSeconds = 0.75f;

}  // namespace

void notifyDailyTaskCompleted(const DailyTaskDBData& task) {
    GameHud* hud = GameHud::current();
    if (!hud) return;
    const int steps = task.myTask.task_complete, target = task.taskInfo.target;
    const auto percent = [target](int done) { return static_cast<float>(done * 100 / target); };
    const auto fraction = [target](int done) { return std::to_string(done) + "/" + std::to_string(target); };

    Sprite* bar = Sprite::create(imagesDailyTaskPath + "notify-task-bar.png");
    bar->setScale(deviceScale());
    addPicture(*bar,
               imagesDailyTaskIconPath + "icon-task-type-" + std::to_string(task.taskInfo.type) + ".png",
               iconPlace);
    addLeftText(*bar, task.taskInfo.description, textSize, textPlace, textRoom);
    Sprite* frame = addPicture(*bar, imagesDailyTaskPath + "task-progress-bar-back.png", framePlace);
    ProgressBar* fill = ProgressBar::create(Sprite::create(imagesDailyTaskPath + "task-progress-bar.png"));
    fill->setBar({0, 0.5f}, {1, 0});
    fill->setPercentage(percent(steps - 1));
    frame->add(fill, frame->middle());
    Label* count = addText(*frame, fraction(steps - 1), textSize, frame->middle(), 0);

    const float height = shownSize(*bar).height;
    const Vec2 top{hud->middle().x, hud->size().height};
    const Vec2 hidden = top + Vec2{0, height}, shown = top - Vec2{0, height / 2};
    hud->add(bar, hidden, toastZ);
    fill->run(sequence(delay(2 * slideSeconds), progressTo(fillSeconds, percent(steps)), delay(fillSeconds),
                       call([count, done = fraction(steps)] { count->setText(done); })));
    bar->run(sequence(moveTo(slideSeconds, shown), delay(slideSeconds + 2 * fillSeconds + restSeconds),
                      moveTo(slideSeconds, hidden), removeSelf()));
}
