#include "game/minigames/joystick/TouchPadButtonSkin.h"

bool TouchPadButtonSkin::init(TouchPadButton::Kind kind, const Pictures& pictures) {
    if (!Node::init()) return false;
    usual = add(Sprite::create(pictures.usual), {});
    activated = add(Sprite::create(pictures.activated), {});
    disabled = add(Sprite::create(pictures.disabled), {});
    pressed = add(Sprite::create(pictures.pressed), {});
    button = add(TouchPadButton::create(kind), {}, 4);
    button->radius = usual->size().width / 2;
    showState(0);
    schedule(&TouchPadButtonSkin::showState);
    return true;
}

void TouchPadButtonSkin::showState(float) {
    const auto& shown = !button->status      ? disabled
                        : button->isActive() ? pressed
                        : button->getValue() ? activated
                                             : usual;
    for (const auto* picture : {&usual, &activated, &disabled, &pressed})
        (*picture)->setVisible(picture == &shown);
}
