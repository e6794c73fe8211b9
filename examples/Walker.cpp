#include "examples/Walker.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"

using namespace engine;

bool Walker::init() {
    const Size window = Stage::windowSize();
    Sprite* sky = add(Sprite::create("Replace/Theme/sky-background-day.jpg"), window.middle());
    sky->setScale(window.width / sky->size().width, window.height / sky->size().height);

    Skeleton* skeleton =
        add(Skeleton::create("Replace/SkeletalAnimation/Rig/7810/7810a.skel"), {100, window.height / 3});
    skeleton->setScale(2);
    skeleton->play("1", true);
    figure = skeleton;

    const Vec2 way{window.width - 200, 0};
    skeleton->run(
        forever(sequence(moveBy(3, way), scaleTo(0.2f, -2, 2), moveBy(3, -way), scaleTo(0.2f, 2, 2))));
    schedule("hop", [this](float) { hop(40); }, 1.5f);

    const auto hits = [this](Touch* touch, Event*) {
        return figure->bounds().contains(figure->toNode(touch->location()));
    };
    addTouchListener({.began = hits, .ended = [this](Touch*, Event*) { greet(); }});
    return true;
}

void Walker::hop(float height) {
    figure->run(jumpBy(0.5f, {0, 0}, height, 1));
}

void Walker::greet() {
    hop(200);
    Label* hello =
        add(Label::create("Hello!", "fonts/Baloo2 Bold.ttf", 40), figure->position() + Vec2{0, 340});
    hello->setOutline(Color4B(black), 3);
    hello->run(sequence(together(moveBy(0.8f, {0, 80}), fadeOut(0.8f)), removeSelf()));
}
