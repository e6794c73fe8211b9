#include "game/ui/GuideArrow.h"

#include "engine/action/Action.h"
#include "engine/scene/Sprite.h"
#include "engine/widget/MenuItem.h"
#include "game/app/Constants.h"
#include "game/ui/ScrollableButton.h"

namespace {

// `moveDistance` is less than half of the arrow, so that a tap where the arrow has just been still hits it.
constexpr float moveDistance = 30;
constexpr float moveSeconds = 0.25f, squeezeSeconds = 0.2f, squeezed = 0.7f, stretched = 1.25f;
constexpr float restSeconds = 0.55f, glowSeconds = 0.15f, pauseSeconds = 0.05f;
constexpr Color3B glow{255, 155, 0};

Node* buttonAround(Node& node) {
    for (Node* holder = &node; holder; holder = holder->parent())
        if (dynamic_cast<MenuItem*>(holder) || dynamic_cast<ScrollableButton*>(holder)) return holder;
    return nullptr;
}

Vec2 middleOf(const Node& button) {
    const bool isCentred = dynamic_cast<const ScrollableButton*>(&button) != nullptr;  // on its origin
    return button.toWorld(isCentred ? Vec2{} : button.middle());
}

}  // namespace

void letPress(Node& pointer, Node* button) {
    if (!button) button = buttonAround(pointer);
    if (!button) return;
    // The touch is moved to the button's middle, so that is hit, too.
    const auto hit = [&pointer, target = WeakPtr<Node>(button)](Vec2 world) -> Node* {
        if (!target || !pointer.visibleInTree()) return nullptr;
        return pointer.covers(world) || world == middleOf(*target) ? target.get() : nullptr;
    };
    const auto aim = [hit](Vec2 world) {
        const Node* target = hit(world);
        return target ? std::optional(middleOf(*target)) : std::nullopt;
    };
    pointer.addTouchListener({.began = [](Touch*, Event*) { return false; }, .hit = hit, .aim = aim});
}

Node* addGuideArrow(Node& parent, Vec2 tip, Pointing direction, float scale, int z, Node* button) {
    const bool isDown = direction == Pointing::down, isLeft = direction == Pointing::left;
    Sprite* arrow = Sprite::create(storePath + (isDown ? "btn-down.png" : "btn-right.png"));
    arrow->setAnchor(isDown ? Vec2{0.5f, 0} : Vec2{1, 0.5f});
    arrow->setRotation(isLeft ? 180 : 0);
    arrow->setScale(scale);
    arrow->setPosition(tip);
    const Vec2 farEnd =
        tip + (isDown ? Vec2{0, moveDistance} : Vec2{isLeft ? -moveDistance : moveDistance, 0}) * scale;
    arrow->run(forever(sequence(moveTo(moveSeconds, tip), moveTo(moveSeconds, farEnd),
                                scaleTo(squeezeSeconds, squeezed * scale, stretched * scale),
                                scaleTo(squeezeSeconds, scale))));
    arrow->run(forever(sequence(delay(restSeconds), tintTo(glowSeconds, glow), tintTo(glowSeconds, white),
                                delay(pauseSeconds))));
    parent.addChild(arrow, z, "arrowSprite");
    letPress(*arrow, button);
    return arrow;
}
