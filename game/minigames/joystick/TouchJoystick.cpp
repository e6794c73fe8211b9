#include "game/minigames/joystick/TouchJoystick.h"

namespace {

constexpr float padDeadRadius = 10, fullTurn = 360;

}  // namespace

bool TouchJoystick::init(const Rect& place) {
    if (!Node::init()) return false;
    joystickRadius = place.width / 2;
    setPosition(place.origin());
    const auto lifted = [this](Touch* touch, Event*) { onTouchEnded(*touch); };
    addTouchListener({.swallows = false,
                      .began = [this](Touch* touch, Event*) { return onTouchBegan(*touch); },
                      .moved = [this](Touch* touch, Event*) { updateVelocity(toNode(touch->location())); },
                      .ended = lifted,
                      .cancelled = lifted});
    return true;
}

void TouchJoystick::setIsDPad(bool on) {
    isDPad = on;
    if (on) deadRadius = padDeadRadius;
}

void TouchJoystick::updateVelocity(Vec2 point) {
    stick = point;
    if (point.length() <= deadRadius || joystickRadius <= 0) {
        velocity = {};
        degrees = 0;
        return;
    }
    degrees = std::atan2(point.y, point.x) / radiansPerDegree;
    if (degrees < 0) degrees += fullTurn;
    if (isDPad) {
        const float step = fullTurn / static_cast<float>(numberOfDirections);
        degrees = step * std::round(degrees / step);
    }
    if (isDPad || point.length() > joystickRadius)
        stick =
            Vec2{std::cos(degrees * radiansPerDegree), std::sin(degrees * radiansPerDegree)} * joystickRadius;
    velocity = stick / joystickRadius;
}

bool TouchJoystick::onTouchBegan(Touch& touch) {
    if (isHeldDown) return false;
    if (Node* base = parent(); base && onTouchVisible) {
        base->setVisible(true);
        if (base->parent()) base->setPosition(base->parent()->toNode(touch.location()));
    }
    const Vec2 point = toNode(touch.location());
    if (point.length() >= joystickRadius) return false;
    updateVelocity(point);
    isHeldDown = true;
    return true;
}

void TouchJoystick::onTouchEnded(const Touch& touch) {
    isHeldDown = false;
    updateVelocity(autoCenter ? Vec2{} : toNode(touch.location()));
    if (onTouchVisible && parent()) parent()->setVisible(false);
}
