#include "game/minigames/joystick/TouchPadButton.h"

bool TouchPadButton::init(Kind manner) {
    if (!Node::init()) return false;
    kind = manner;
    const auto moved = [this](Touch* touch, Event*) {
        if (kind == Kind::holdable && !isUnder(*touch)) letGo();
    };
    const auto lifted = [this](Touch*, Event*) { letGo(); };
    addTouchListener({.began = [this](Touch* touch, Event*) { return press(*touch); },
                      .moved = moved,
                      .ended = lifted,
                      .cancelled = lifted});
    return true;
}

bool TouchPadButton::press(const Touch& touch) {
    if (active || !isUnder(touch)) return false;
    active = true;
    value = kind != Kind::toggleable || !value;
    if (kind == Kind::pulse) scheduleOnce(&TouchPadButton::limiter, rateLimit);
    return true;
}

void TouchPadButton::letGo() {
    if (kind == Kind::holdable) value = false;
    if (kind != Kind::pulse) active = false;
}
