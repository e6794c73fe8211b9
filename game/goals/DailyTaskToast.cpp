#include "game/goals/DailyTaskToast.h"

#include "engine/action/Action.h"
#include "engine/scene/ProgressBar.h"
#include "game/app/Constants.h"
#include "game/goals/DailyTaskData.h"
#include "game/park/GameHud.h"
#include "game/ui/Layout.h"
#include "game/ui/PanelTexts.h"

namespace {

constexpr int toastZ = 100;
constexpr float inset = 25, textRise = 20, frameDrop = 10, textSize = 24, textMargins = 200, textHeight = 40;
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
    const Vec2 middle = bar->middle();
    Sprite* icon = Sprite::create(imagesDailyTaskIconPath + "icon-task-type-" +
                                  std::to_string(task.taskInfo.type) + ".png");
    bar->add(icon, {icon->middle().x + inset, middle.y + textRise});

    Label* text = PanelTexts::createLabel(task.taskInfo.description, textSize);
    text->setAnchor(0, 0.5f);
    text->shrinkToFit({bar->size().width - textMargins, textHeight});
    bar->add(text, {textMargins / 2, middle.y + textRise});

    Sprite* frame = Sprite::create(imagesDailyTaskPath + "task-progress-bar-back.png");
    bar->add(frame, {frame->middle().x + inset, middle.y - frameDrop - frame->middle().y});
    ProgressBar* fill = ProgressBar::create(Sprite::create(imagesDailyTaskPath + "task-progress-bar.png"));
    fill->setBar({0, 0.5f}, {1, 0});
    fill->setPercentage(percent(steps - 1));
    frame->add(fill, frame->middle());
    Label* count = frame->add(PanelTexts::createLabel(fraction(steps - 1), textSize), frame->middle());
    count->setOutline(black, 2);

    const float height = shownSize(*bar).height;
    const Vec2 top{hud->middle().x, hud->size().height};
    const Vec2 hidden = top + Vec2{0, height}, shown = top - Vec2{0, height / 2};
    hud->add(bar, hidden, toastZ);
    fill->run(sequence(delay(2 * slideSeconds), progressTo(fillSeconds, percent(steps)), delay(fillSeconds),
                       call([count, done = fraction(steps)] { count->setText(done); })));
    bar->run(sequence(moveTo(slideSeconds, shown), delay(slideSeconds + 2 * fillSeconds + restSeconds),
                      moveTo(slideSeconds, hidden), removeSelf()));
}
