// A joystick with its ring and thumb. The radii follow the pictures; the origin is the ring's middle.
#pragma once

#include <string_view>

#include "engine/scene/Sprite.h"
#include "game/minigames/joystick/TouchJoystick.h"

class TouchJoystickSkin : public Node {
public:
    static TouchJoystickSkin* create(std::string_view ring, std::string_view thumb) {
        return make<TouchJoystickSkin>(ring, thumb);
    }
    bool init(std::string_view ring, std::string_view thumb);

    TouchJoystick* getJoystick() const { return joystick.get(); }

private:
    void updatePositions(float);

    WeakPtr<Sprite> thumbSprite;
    WeakPtr<TouchJoystick> joystick;
};
