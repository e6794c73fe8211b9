#include "game/park/Hatching.h"

#include "engine/action/Action.h"
#include "game/data/DBProductInfo.h"
#include "game/market/CrackingEgg.h"
#include "game/ui/DragonLooks.h"
#include "game/ui/Layout.h"
#include "game/ui/OneTimeAnimation.h"

namespace {

constexpr float crackScale = 0.75f, animationSeconds = 1.25f, crackSeconds = 0.8f, briefCrackSeconds = 0.4f;
// The nursery's egg shakes for `shakeShare` of the time, then this node's egg cracks.
constexpr float shakeShare = 0.62f, shakeSeconds = 0.06f, shakeDegrees = 9;
// `dragonScale` is 1.5 times the scale of a young dragon that is alone in its habitat. Before the dragon hops
// there, it shrinks to `homeScale`.
constexpr float dragonScale = 2.4f, popSeconds = 0.25f, lookSeconds = 0.5f;
constexpr float homeScale = 1.3f, shrinkSeconds = 0.12f;
constexpr Vec2 dragonFoot{0, -35};  // relative to the egg's centre

float secondsOfCrack(bool isFirst) {
    return isFirst ? crackSeconds : briefCrackSeconds;
}

}  // namespace

ActionPtr Hatching::shakeAndRemove(bool isFirst) {
    const float seconds = shakeShare * secondsOfCrack(isFirst);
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
        egg->timeStretch *= secondsOfCrack(isFirst) / animationSeconds;
        egg->setVisible(false);
        addChild(egg);
        run(sequence(delay(shakeShare * secondsOfCrack(isFirst)), call([egg = WeakPtr<Node>(egg)] {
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
