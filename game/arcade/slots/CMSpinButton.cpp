#include "game/arcade/slots/CMSpinButton.h"

#include <utility>

#include "engine/scene/ClipNode.h"
#include "engine/skeleton/Skeleton.h"
#include "game/app/Constants.h"

namespace {

constexpr float longPressSeconds = 1;
constexpr float shineDrop = 8;
constexpr Rect face{16, 20, 228, 80};  // part of the picture to which the shine is clipped

}  // namespace

bool CMSpinButton::init(Mode mode, Pressed pressed) {
    if (!TouchButton::init(imagesCoinSlotsPath + "cmspin_button.png",
                           [this](Step step) { buttonCallBack(step); }))
        return false;
    setName("spin");
    buttonMode = mode;
    whenPressed = std::move(pressed);
    Skeleton* shine = Skeleton::create(skeletalAnimationRigOtherPath + "7636/7636a.json");
    shine->play("1", true);
    buttonAnimation = add(ClipNode::create(face), {});
    buttonAnimation->add(shine, {middle().x, -shineDrop});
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
    if (isTouched) {
        if (buttonMode == Mode::withLongPress)
            scheduleOnce(&CMSpinButton::callAfterSomeDelay, longPressSeconds);
        return;
    }
    unschedule(&CMSpinButton::callAfterSomeDelay);
    whenPressed(step == Step::cancelled ? Press::cancelled
                : wasLong               ? Press::releasedAfterHold
                                        : Press::tapped);
}

void CMSpinButton::callAfterSomeDelay(float) {
    longPressReached = true;
    showState();
    whenPressed(Press::heldLongEnough);
}

void CMSpinButton::showState() {
    if (buttonMode == Mode::plain) return;
    const bool stop = isTouched ? longPressReached : offersStop;
    setPicture(imagesCoinSlotsPath + (stop        ? "cmspin_button_stop.png"
                                      : isTouched ? "cmspin_button_disabled.png"
                                                  : "cmspin_button.png"));
    buttonAnimation->setVisible(!stop && !isTouched);
}
