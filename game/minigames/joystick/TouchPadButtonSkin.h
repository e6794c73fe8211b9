// A pad button with a picture for each of its states.
#pragma once

#include <string>

#include "engine/scene/Sprite.h"
#include "game/minigames/joystick/TouchPadButton.h"

class TouchPadButtonSkin : public Node {
public:
    struct Pictures {  // `activated`: while the value is true
        std::string usual, activated, disabled, pressed;
    };
    static TouchPadButtonSkin* create(TouchPadButton::Kind kind, const Pictures& pictures) {
        return make<TouchPadButtonSkin>(kind, pictures);
    }
    bool init(TouchPadButton::Kind kind, const Pictures& pictures);

private:
    void showState(float);

    WeakPtr<Sprite> usual, activated, disabled, pressed;
    WeakPtr<TouchPadButton> button;
};
