// A picture that reports every step of a press, for buttons that react to how long they are held. Needs no
// menu and follows one finger at a time. Lifting the finger outside the picture cancels.
#pragma once

#include <functional>

#include "engine/scene/Sprite.h"

namespace engine {

class TouchButton : public Sprite {
public:
    enum class Step { began, moved, ended, cancelled };
    using Callback = std::function<void(Step)>;

    bool init(std::string_view path, Callback function);
    void onExit() override { isDown = false; }

private:
    bool isHit(Vec2 world) const { return visibleInTree() && covers(world); }
    void release(Step step);

    Callback callback;
    bool isDown = false;
};

}  // namespace engine
