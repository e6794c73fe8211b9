#include "game/store/PiggyBankHudAnimation.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/input/TouchDispatcher.h"
#include "game/app/Constants.h"
#include "game/campaign/AfterCelebration.h"
#include "game/ui/DesignCanvas.h"
#include "game/ui/StorePanel.h"

namespace {

constexpr float rise = 180, slideSeconds = 0.2f, staySeconds = 2.5f, checkSeconds = 0.1f;
constexpr const char* timerName = "cover";
constexpr TextPlace caption{{46, 22}, 20, {140, 0}}, filled{{46, -12}, 20};

}  // namespace

bool PiggyBankHudAnimation::init(int before, int gems, int capacity) {
    if (!Node::init()) return false;
    DesignCanvas& canvas = DesignCanvas::addTo(*this, {});
    const float width = scaled(canvas.picture(storePiggyBankPath + "bg-piggy-bank-anim.png")->size().width);
    canvas.text("Piggy Bank", caption);
    const float percentage = percentageOf(gems, capacity);
    ProgressBar* bar =
        canvas.bar(storePiggyBankPath + "hud-progress-bar-back.png",
                   storePiggyBankPath + "hud-progress-bar.png", filled.at, percentageOf(before, capacity));
    canvas.text(std::to_string(gems) + "/" + std::to_string(capacity), filled);

    setPosition(-width / 2, Stage::safeArea().height / 2 + scaled(rise));
    const auto enter = [=, this] {
        bar->run(sequence(delay(slideSeconds), progressTo(percentage / 100, percentage)));
        run(sequence(moveBy(slideSeconds, {width, 0}), delay(staySeconds), moveBy(slideSeconds, {-width, 0}),
                     removeSelf()));
    };
    const auto enterOnceVisible = [=, this](float) {
        if (isCovered()) return;
        unschedule(timerName);
        enter();
    };
    afterCelebration(*this, [=, this] { schedule(timerName, enterOnceVisible, checkSeconds); });
    return true;
}

bool PiggyBankHudAnimation::isCovered() const {
    const Node* screen = TouchDispatcher::touchTargetAt(parent()->toWorld({1, y()}));
    while (screen && screen->parent() != parent()) screen = screen->parent();
    return screen && screen->z() > z() && dynamic_cast<const StorePanel*>(screen);
}
