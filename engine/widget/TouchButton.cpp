#include "engine/widget/TouchButton.h"

namespace engine {

bool TouchButton::init(std::string_view path, Callback function) {
    if (!Sprite::init()) return false;
    setPicture(path);
    callback = std::move(function);
    addTouchListener(
        {.began =
             [this](Touch* touch, Event*) {
                 if (isDown || !isHit(touch->location())) return false;
                 isDown = true;
                 callback(Step::began);
                 return true;
             },
         .moved = [this](Touch*, Event*) { callback(Step::moved); },
         .ended = [this](Touch* touch,
                         Event*) { release(isHit(touch->location()) ? Step::ended : Step::cancelled); },
         .cancelled = [this](Touch*, Event*) { release(Step::cancelled); },
         .hit = [this](Vec2 world) -> Node* { return isHit(world) ? this : nullptr; },
         .aim =
             [this](Vec2 world) { return visibleInTree() ? nearestPoint(worldBox(), world) : std::nullopt; },
         .lasting = true});
    return true;
}

void TouchButton::release(Step step) {
    isDown = false;
    callback(step);
}

}  // namespace engine
