#include "game/arcade/ball/BallBody.h"

#include "engine/action/Action.h"
#include "engine/scene/Particles.h"
#include "engine/scene/Sprite.h"
#include "engine/skeleton/Skeleton.h"
#include "game/arcade/ball/Universal.h"
#include "game/ui/Layout.h"

namespace {

constexpr Vec2 figurePlace{0, -44}, shadowPlace{0, -40}, emblemPlace{-38, 44};
constexpr float emblemScale = 0.65f;
constexpr float immuneSeconds = 2, powerSeconds = 5, resizeSeconds = 0.2f;
constexpr int blinkTag = 10, overlayZ = 200, burstZ = 4;
// Immunity and power-ups share one timer, so that a new state cancels the timer of the old one.
constexpr const char* stateTimer = "state";

ParticleLook burstOf(const std::string& picture) {
    return {.picture = picture,
            .count = 90,
            .duration = 1,
            .gravity = {0, -260},
            .speed = {200, 40},
            .angle = {90, 360},
            .life = {1.5f, 0},
            .startSize = {15, 10},
            .endColor = {1, 1, 1, 0},
            .additive = false};
}

}  // namespace

bool BallBody::init(std::function<void()> becameImmune) {
    whenImmune = std::move(becameImmune);
    setName("ball");
    shadow = add(Sprite::create(Universal::picture("shadow")), shadowPlace);
    shadow->setVisible(false);
    animation = add(Universal::getCurrentBall().getAnimation(), figurePlace);
    body = BallCourse::addBallBody(*this, deviceScale());
    return Node::init();
}

void BallBody::jump() {
    body->setVelocity({});
    body->applyImpulse(scaled(0, BallCourse::jumpImpulse));
    isOnGround = false;
    shadow->setVisible(false);
}

void BallBody::land() {
    isOnGround = true;
    shadow->setVisible(true);
}

void BallBody::powerUp(BallTag::Tag kind) {
    endImmunity();
    setTag(kind);
    if (powerOverlay) powerOverlay->removeFromParent();
    powerOverlay = add(Sprite::create(Universal::picture("bubble")), {}, overlayZ);
    const std::string power = kind == BallTag::shield ? "shield" : "boost";
    powerOverlay->setName(power + "-bubble");
    powerOverlay->add(Sprite::create(Universal::picture(power)), powerOverlay->middle() + emblemPlace)
        ->setScale(emblemScale);
    Sprite* effect = add(Sprite::create(Universal::picture("effect")), {}, overlayZ);
    effect->setScale(0.1f);
    effect->run(sequence(scaleTo(0.15f, 1), delay(0.25f), scaleTo(0.15f, 0.1f), removeSelf()));
    scheduleOnce(stateTimer, [this](float) { revive(); }, powerSeconds);
}

void BallBody::death() {
    stopAllActions();
    run(scaleTo(resizeSeconds, scaled(0.001f)));
    destruction(Universal::getCurrentBall().pngName, position());
}

void BallBody::destruction(const std::string& picture, Vec2 place) {
    shadow->setVisible(false);
    parent()->add(Particles::create(burstOf(picture)), place, burstZ)->setScale(scaled(3));
}

void BallBody::revive() {
    if (powerOverlay) powerOverlay->removeFromParent();
    endImmunity();
    setTag(BallTag::immune);
    run(scaleTo(resizeSeconds, scaled(BallCourse::ballScale)));
    shadow->setVisible(isOnGround);
    const ActionPtr blink = forever(sequence(fadeTo(0.2f, 64), fadeTo(0.2f, 255)));
    blink->setTag(blinkTag);
    animation->run(blink);
    scheduleOnce(stateTimer, [this](float) { endImmunity(); }, immuneSeconds);
    whenImmune();
}

void BallBody::endImmunity() {
    setTag(BallTag::ball);
    animation->stopActionsByTag(blinkTag);
    animation->setOpacity(255);
}
