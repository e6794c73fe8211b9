// A joystick for one finger, without pictures (see TouchJoystickSkin). Doesn't block touches on nodes below.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class TouchJoystick : public Node {
public:
    static TouchJoystick* create(const Rect& place) { return make<TouchJoystick>(place); }
    bool init(const Rect& place);

    Vec2 getStickPosition() const { return stick; }
    Vec2 getVelocity() const { return velocity; }  // length from 0 to 1
    float getDegrees() const { return degrees; }   // counter-clockwise from the right
    void updateVelocity(Vec2 point);               // `point` is relative to the joystick's centre
    void setIsDPad(bool on);  // limits the stick to `numberOfDirections`, outside a dead zone
    bool getIsDPad() const { return isDPad; }

    float joystickRadius = 0, thumbRadius = 32, deadRadius = 0;
    int numberOfDirections = 4;
    bool autoCenter = true;
    bool onTouchVisible = false;  // shows the parent only while touched, at the finger's position

private:
    bool onTouchBegan(Touch& touch);
    void onTouchEnded(const Touch& touch);

    Vec2 stick, velocity;
    float degrees = 0;
    bool isDPad = false, isHeldDown = false;
};
