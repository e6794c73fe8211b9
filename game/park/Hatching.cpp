#include "game/park/Hatching.h"

#include "engine/action/Action.h"
#include "game/data/DBProductInfo.h"
#include "game/market/CrackingEgg.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/Layout.h"
#include "game/ui/OneTimeAnimation.h"

namespace {

constexpr float crackScale = 0.75f, figureSeconds = 1.25f, crackSeconds = 0.8f, briefCrackSeconds = 0.4f;
// The nursery's egg shakes for `wholeShare` of the time, then bursts.
constexpr float wholeShare = 0.62f, shakeSeconds = 0.06f, shakeDegrees = 9;
constexpr float dragonScale = 2.4f, popSeconds = 0.25f, lookSeconds = 0.5f;  // 1.5 times as large as at home
constexpr float homeScale = 1.3f, shrinkSeconds = 0.12f;                     // before it hops to its home
constexpr Vec2 dragonFoot{0, -35};

float secondsOfCrack(bool isFirst) {
    return isFirst ? crackSeconds : briefCrackSeconds;
}

}  // namespace

ActionPtr Hatching::burst(bool isFirst) {
    const float seconds = wholeShare * secondsOfCrack(isFirst);
    const int shakes = static_cast<int>(seconds / (2 * shakeSeconds));
    return sequence(
        repeat(sequence(rotateTo(shakeSeconds, shakeDegrees), rotateTo(shakeSeconds, -shakeDegrees)), shakes),
        delay(seconds - 2 * shakeSeconds * static_cast<float>(shakes)), removeSelf());
}

Vec2 Hatching::foot() {
    return scaled(dragonFoot.x, dragonFoot.y);
}

float Hatching::seconds(bool isFirst) {
    return isFirst ? crackSeconds + popSeconds + lookSeconds : briefCrackSeconds;
}

bool Hatching::init(const DBProductInfo& kind, bool isFirst) {
    if (!Node::init()) return false;
    if (OneTimeAnimation* egg = createCrackingEgg(kind.element)) {
        egg->setScale(scaled(crackScale));
        egg->timeStretch *= secondsOfCrack(isFirst) / figureSeconds;
        egg->setVisible(false);
        addChild(egg);
        run(sequence(delay(wholeShare * secondsOfCrack(isFirst)), call([egg = WeakPtr<Node>(egg)] {
                         if (egg) egg->setVisible(true);
                     })));
    }
    if (isFirst) run(sequence(delay(crackSeconds), call([this, id = kind.productid] { showDragon(id); })));
    run(sequence(delay(seconds(isFirst)), removeSelf()));
    return true;
}

void Hatching::showDragon(int kind) {
    ProductBody* body = ProductBody::create(kind, DragonAge::young, false);
    if (!body) return;
    body->showCloseUp();
    body->startNewAnimation(DragonSequence::standing);
    Node* place = add(Node::create(), foot());
    place->addChild(body);
    place->setScale(0);
    place->run(sequence(easeBackOut(scaleTo(popSeconds, scaled(dragonScale))),
                        delay(lookSeconds - shrinkSeconds), scaleTo(shrinkSeconds, scaled(homeScale))));
}
