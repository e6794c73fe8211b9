#include "game/ui/GuideArrow.h"

#include "engine/action/Action.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"

namespace {

constexpr float moveDistance = 40, moveSeconds = 0.25f, squeezeSeconds = 0.2f, squeezed = 0.7f,
                stretched = 1.25f;
constexpr float restSeconds = 0.55f, glowSeconds = 0.15f, pauseSeconds = 0.05f;
constexpr Color3B glow{255, 155, 0};

}  // namespace

Node* addGuideArrow(Node& parent, Vec2 tip, Pointing direction, float scale, int z) {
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
    return arrow;
}
