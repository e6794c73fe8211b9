#include "game/arcade/slots/CMSpinButton.h"

#include <utility>

#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"
#include "game/ui/PanelWidgets.h"

namespace {

constexpr float longPressSeconds = 1;
constexpr int shineFigure = 7636;
constexpr float shineDrop = 8;

}  // namespace

bool CMSpinButton::init(Pressed pressed) {
    if (!TouchButton::init(imagesCoinSlotsPath + "cmspin_button.png", [this](Step step) { buttonCallBack(step); })) return false;
    setName("spin");
    whenPressed = std::move(pressed);
    buttonAnimation = add(PanelWidgets::loadSkeletonAnimation(shineFigure, "a", "1"), {middle().x, -shineDrop});
    return true;
}

void CMSpinButton::setOffersStop(bool stop) {
    offersStop = stop;
    showState();
}

void CMSpinButton::buttonCallBack(Step step) {
    if (step == Step::moved) return;
    isTouched = step == Step::began;
    const bool wasLong = std::exchange(longPressReached, false);
    showState();
    if (isTouched) return scheduleOnce(&CMSpinButton::callAfterSomeDelay, longPressSeconds);
    unschedule(&CMSpinButton::callAfterSomeDelay);
    whenPressed(step == Step::cancelled ? Press::cancelled : wasLong ? Press::releasedAfterHold : Press::tapped);
}

void CMSpinButton::callAfterSomeDelay(float) {
    longPressReached = true;
    showState();
    whenPressed(Press::heldLongEnough);
}

void CMSpinButton::showState() {
    const bool stop = isTouched ? longPressReached : offersStop;
    setPicture(imagesCoinSlotsPath + (stop ? "cmspin_button_stop.png" : isTouched ? "cmspin_button_disabled.png" : "cmspin_button.png"));
    buttonAnimation->setVisible(!stop && !isTouched);
}
