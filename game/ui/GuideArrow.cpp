#include "game/ui/GuideArrow.h"

#include "engine/action/Action.h"
#include "engine/scene/Sprite.h"
#include "engine/widget/MenuItem.h"
#include "game/app/Constants.h"
#include "game/ui/ScrollableButton.h"

namespace {

constexpr float moveDistance = 40, moveSeconds = 0.25f, squeezeSeconds = 0.2f, squeezed = 0.7f,
                stretched = 1.25f;
constexpr float restSeconds = 0.55f, glowSeconds = 0.15f, pauseSeconds = 0.05f;
constexpr Color3B glow{255, 155, 0};

Rect roomOf(Pointing direction) {
    constexpr Rect down = guideArrowRoom;
    if (direction == Pointing::down) return down;
    return {direction == Pointing::right ? -down.height : 0, down.x, down.height, down.width};
}

Node* buttonAround(Node& node) {
    for (Node* holder = &node; holder; holder = holder->parent())
        if (dynamic_cast<MenuItem*>(holder) || dynamic_cast<ScrollableButton*>(holder)) return holder;
    return nullptr;
}

Vec2 middleOf(const Node& button) {
    const bool isCentred = dynamic_cast<const ScrollableButton*>(&button) != nullptr;  // on its origin
    return button.toWorld(isCentred ? Vec2{} : button.middle());
}

// Moves a touch on the arrow to the button, because something else may be behind the arrow.
void letPress(Node& arrow, Node& button, Vec2 tip, Rect room, float scale) {
    const auto aim = [=, &arrow, target = WeakPtr<Node>(&button)](Vec2 world) -> std::optional<Vec2> {
        const bool isHit = room.contains((arrow.parent()->toNode(world) - tip) / scale);
        if (!isHit || !target || !arrow.visibleInTree()) return std::nullopt;
        return middleOf(*target);
    };
    const auto hit = [aim, target = WeakPtr<Node>(&button)](Vec2 world) {
        const bool isAim = target && world == middleOf(*target);
        return isAim || aim(world) ? target.get() : nullptr;
    };
    arrow.addTouchListener({.began = [](Touch*, Event*) { return false; }, .hit = hit, .aim = aim});
}

}  // namespace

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
    if (!button) button = buttonAround(parent);
    if (button) letPress(*arrow, *button, tip, roomOf(direction), scale);
    return arrow;
}
