#include "game/campaign/ResultRoulette.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/campaign/FightWinLoose.h"

namespace {

constexpr float wheelDrop = 222, wheelScale = 0.8f;
constexpr float pivotY = 16;  // in the points of the wheel
constexpr float swingDegrees = 75, swingSeconds = 1.75f;

}  // namespace

bool ResultRoulette::init(const FightWinLoose& screen) {
    if (!Node::init()) return false;
    setName("ResultRoulette");
    Sprite* wheel =
        add(Sprite::create(imagesMinigameSpinWheelPath + "roulette-double.png"), screen.place(0, -wheelDrop));
    wheel->setScale(scaled(wheelScale));
    Sprite* arrow = wheel->add(Sprite::create(imagesMinigameSpinWheelPath + "roulette_arrow.png"),
                               {wheel->middle().x, pivotY});
    arrow->setAnchor(0.5f, 0);
    arrow->setRotation(-swingDegrees);
    arrow->run(
        forever(sequence(rotateTo(swingSeconds, swingDegrees), rotateTo(swingSeconds, -swingDegrees))));
    return true;
}
