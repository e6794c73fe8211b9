#include "game/campaign/ResultRoulette.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/campaign/FightWinLoose.h"

namespace {

constexpr float wheelDrop = 236, wheelScale = 0.74f;
constexpr float pivotY = 16;        // above the wheel's lower edge
constexpr float hubRadius = 0.66f;  // gap between the pivot and the arrow, in lengths of the arrow
constexpr float arrowScale = 0.7f;
constexpr float swingDegrees = 75, swingSeconds = 1.75f;

}  // namespace

bool ResultRoulette::init(const FightWinLoose& screen) {
    if (!Node::init()) return false;
    setName("ResultRoulette");
    Sprite* wheel = add(Sprite::create(imagesMinigameSpinWheelPath + "roulette-double.png"),
                        screen.lowerPlace(0, -wheelDrop));
    wheel->setScale(scaled(wheelScale) * screen.growth());
    Sprite* arrow = wheel->add(Sprite::create(imagesMinigameSpinWheelPath + "roulette_arrow.png"),
                               {wheel->middle().x, pivotY});
    arrow->setScale(arrowScale);         // small enough to end below the words on the wheel
    arrow->setAnchor(0.5f, -hubRadius);  // rotates around the hub
    arrow->setRotation(-swingDegrees);
    arrow->run(
        forever(sequence(rotateTo(swingSeconds, swingDegrees), rotateTo(swingSeconds, -swingDegrees))));
    return true;
}
