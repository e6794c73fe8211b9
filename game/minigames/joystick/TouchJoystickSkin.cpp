#include "game/minigames/joystick/TouchJoystickSkin.h"

bool TouchJoystickSkin::init(std::string_view ring, std::string_view thumb) {
    if (!Node::init()) return false;
    setSize(add(Sprite::create(ring), {})->size());
    thumbSprite = add(Sprite::create(thumb), {}, 1);
    joystick = add(TouchJoystick::create(Rect::of(size())), {}, 2);
    joystick->thumbRadius = thumbSprite->size().width / 2;
    schedule(&TouchJoystickSkin::updatePositions);
    return true;
}

void TouchJoystickSkin::updatePositions(float) {
    thumbSprite->setPosition(joystick->getStickPosition());
}
