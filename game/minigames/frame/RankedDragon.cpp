#include "game/minigames/frame/RankedDragon.h"

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/minigames/frame/Minigame.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/ProductBody.h"
#include "game/ui/Pulse.h"

namespace {

constexpr Vec2 plateScale{0.3f, 0.52f};
constexpr float levelSize = 42, levelOutline = 3;

float plateHeight(int age) {
    return age == DragonAge::young ? 138 : age == DragonAge::adult ? 200 : 235;
}

}  // namespace

bool RankedDragon::init(const Look& first) {
    if (!Node::init()) return false;
    look = first;
    facing = look.isPlayer ? right : left;
    figureHolder = add(Node::create(), {}, 1);
    levelPlate = add(Node::create(), {}, 2);
    levelPlate
        ->add(
            Sprite::create(imagesMinigameDrawAndFightPath + (look.isPlayer ? "bar-blue.png" : "bar-red.png")),
            {})
        ->setScale(plateScale.x, plateScale.y);
    label = levelPlate->add(PanelTexts::createLabel(std::to_string(look.level), levelSize), {});
    label->setName(look.isPlayer ? "playerLevel" : "enemyLevel");
    label->setOutline(black, levelOutline);
    loadBody();
    return true;
}

void RankedDragon::loadBody() {
    if (figure) figure->removeFromParent();
    figure = figureHolder->add(ProductBody::create(look.kind, look.age, false), {});
    if (look.castsShadow) figure->addShadow();
    figure->startNewAnimation(look.sequence);
    face(facing);
    levelPlate->setY(plateHeight(look.age));
}

void RankedDragon::setLevel(int level) {
    if (level == look.level) return;
    look.level = level;
    label->setText(std::to_string(level));
    swell(*levelPlate);
}

void RankedDragon::growTo(int age) {
    if (age == look.age) return;
    look.age = age;
    loadBody();
}

void RankedDragon::showGrowthLight(float scale) {
    addEvolveFlash(*this, {0, -20}, scale, figureHolder->z());
}

void RankedDragon::play(int sequence) {
    if (sequence == look.sequence) return;
    look.sequence = sequence;
    figure->startNewAnimation(sequence);
}

void RankedDragon::shake() {
    constexpr float swing = 10, beat = 0.04f;
    constexpr int times = 4;
    figureHolder->run(
        repeat(sequence(moveBy(beat, {-swing, 0}), delay(beat), moveBy(2 * beat, {2 * swing, 0}),
                        delay(2 * beat), moveBy(beat, {-swing, 0}), delay(beat)),
               times));
}

// The figures are drawn facing left.
void RankedDragon::face(float direction) {
    facing = direction;
    figure->setScale(-direction, 1);
}
