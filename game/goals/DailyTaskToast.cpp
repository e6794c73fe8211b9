#include "game/goals/DailyTaskToast.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "game/Panels.h"
#include "game/app/Constants.h"
#include "game/campaign/AfterCelebration.h"
#include "game/goals/DailyTaskData.h"
#include "game/goals/DailyTaskPage.h"

namespace {

constexpr int toastZ = 100;
constexpr PicturePlace icon{{-226, 1}};
constexpr TextPlace description{{-175, 20}, 24, {430, 0}, HAlign::left}, countText{{-52, -19}, 24};
// Leaves space for the panels' close button and an arrow that may point to it.
constexpr float topRoom = 80, sideRoom = 72;
constexpr float slideSeconds = 0.5f, fillSeconds = 0.25f, pauseSeconds = 0.75f;

}  // namespace

void notifyDailyTaskCompleted(const DailyTaskDBData& task) {
    Node* hud = hudNode();
    if (!hud) return;
    const int steps = task.myTask.task_complete, target = task.taskInfo.target;
    const auto fraction = [target](int done) { return std::to_string(done) + "/" + std::to_string(target); };

    DesignCanvas& bar = DesignCanvas::addTo(*hud, {}, toastZ);
    bar.setName(dailyTaskToastName);
    const Size plate = bar.picture(imagesDailyTaskPath + "notify-task-bar.png")->size();
    const float room = hud->size().width - scaled(2 * sideRoom),
                fitScale = std::min(1.f, room / scaled(plate.width)),
                height = scaled(plate.height) * fitScale;
    bar.setScale(bar.scale() * fitScale);
    bar.picture(DailyTaskPage::iconOfTask(task), icon);
    bar.text(task.taskInfo.description, description);
    ProgressBar* fill =
        bar.bar(imagesDailyTaskPath + "task-progress-bar-back.png",
                imagesDailyTaskPath + "task-progress-bar.png", countText.at, percentageOf(steps - 1, target));
    Label* count = bar.text(fraction(steps - 1), countText);

    const Vec2 top{hud->middle().x, hud->size().height};
    const Vec2 hidden = top + Vec2{0, height}, shown = top - Vec2{0, scaled(topRoom) + height / 2};
    bar.setPosition(hidden);
    afterCelebration(bar, [=, &bar, done = fraction(steps)] {
        fill->run(sequence(delay(2 * slideSeconds), progressTo(fillSeconds, percentageOf(steps, target)),
                           delay(fillSeconds), call([count, done] { count->setText(done); })));
        bar.run(sequence(moveTo(slideSeconds, shown), delay(slideSeconds + 2 * fillSeconds + pauseSeconds),
                         moveTo(slideSeconds, hidden), removeSelf()));
    });
}
