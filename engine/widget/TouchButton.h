// A picture that reports every step of a press, for buttons to which it matters how long they are held. It needs no menu
// and follows one finger at a time. A finger that lifts outside the picture cancels.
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
