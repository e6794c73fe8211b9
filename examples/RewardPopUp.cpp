#include "examples/RewardPopUp.h"

#include "engine/action/Action.h"
#include "engine/app/Stage.h"
#include "engine/scene/ColorLayer.h"
#include "engine/scene/Sprite.h"
#include "engine/widget/Menu.h"

using namespace engine;

namespace {
constexpr const char* font = "fonts/Baloo2 Bold.ttf";
constexpr int coinCount = 12;
constexpr float flightSeconds = 0.7f, secondsBetweenCoins = 0.08f, countingSeconds = 1.2f;
}  // namespace

bool RewardPopUp::init(int reward) {
    amount = reward;
    const Vec2 middle = Stage::windowSize().middle();
    addChild(ColorLayer::create({0, 0, 0, 127}));

    Sprite* back = add(Sprite::create("Replace/Store/bg-small-window.png"), middle);
    back->setScale(0);
    back->run(easeBackOut(scaleTo(0.3f, 1)));

    label = back->add(Label::create("0", font, 72), back->middle() + Vec2{0, 60});
    label->setOutline({74, 36, 20}, 4);

    auto* collect =
        ImageItem::create("Replace/Store/Button/buy-bg.png", "", [this](MenuItem*) { removeFromParent(); });
    collect->add(Label::create("Collect", font, 30), collect->middle());
    back->add(Menu::create({collect}), back->middle() - Vec2{0, 180});

    for (int i = 0; i < coinCount; ++i) fly(i);
    scheduleOnce("count", [this](float) { schedule(&RewardPopUp::count); }, 0.3f + flightSeconds);

    addTouchListener({.began = [](Touch*, Event*) { return true; }});  // swallows all touches
    return true;
}

void RewardPopUp::fly(int coin) {
    const Vec2 target = Stage::windowSize().middle() + Vec2{0, 60};
    const float side = coin % 2 ? 1.f : -1.f;
    const Vec2 start{target.x + side * (60 + 20.f * static_cast<float>(coin)), 80};
    Sprite* sprite = add(Sprite::create("Images/ResourceBar/coins.png"), start, 1);
    sprite->setOpacity(0);
    const Vec2 bend{target.x + side * 300, target.y - 100};
    sprite->run(sequence(
        delay(0.3f + secondsBetweenCoins * static_cast<float>(coin)), fadeIn(0.05f),
        together(easeIn(curveTo(flightSeconds, start, bend, target), 1.5f), rotateBy(flightSeconds, 360)),
        removeSelf()));
}

void RewardPopUp::count(float seconds) {
    shown =
        std::min(static_cast<float>(amount), shown + static_cast<float>(amount) * seconds / countingSeconds);
    label->setText(std::to_string(static_cast<int>(shown)));
    if (shown >= static_cast<float>(amount)) unschedule(&RewardPopUp::count);
}
