// A joystick with pictures for ring and thumb, which determine its radii. The origin is the ring's centre.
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
