#include "game/minigames/duel/DuelDragon.h"

#include <algorithm>

#include "engine/action/Action.h"
#include "game/app/Constants.h"
#include "game/minigames/frame/Minigame.h"
#include "game/ui/MinigameEffects.h"
#include "game/ui/ProductBody.h"

namespace {

constexpr int lastYoungLevel = 10, firstFlashLevel = 10;
constexpr float youngScale = 0.85f, adultScale = 0.68f, youngHeight = 98, adultHeight = 116;
constexpr float labelSize = 36, labelGap = 12, labelOutline = 4, levelAtFeet = -22, liftedHeight = 195,
                sunkBy = 46;
constexpr Color4B playerInk{21, 95, 220}, enemyInk{220, 30, 40};
constexpr Size touchAreaSize{150, 160};  // larger than the body
constexpr float touchAreaDrop = 20, dropTick = 0.05f;
constexpr int dropTicks = 10;
constexpr float jumpSeconds = 0.2f, jumpLength = 24;

}  // namespace

bool DuelDragon::init(Side side, int productId, int firstLevel) {
    if (!Node::init()) return false;
    const bool isPlayer = side == Side::player;
    kind = productId;
    level = firstLevel;
    direction = isPlayer ? right : left;
    label = add(PanelTexts::createLabel(std::to_string(level), labelSize), {}, 2);
    label->setName(isPlayer ? "playerLevel" : "enemyLevel");
    label->setTextColor(isPlayer ? playerInk : enemyInk);
    label->setOutline(white, labelOutline);
    touchArea = add(Node::create(), {-touchAreaSize.width / 2, -touchAreaDrop});
    touchArea->setSize(touchAreaSize);
    if (isPlayer) touchArea->setName("player");
    loadBody();
    return true;
}

void DuelDragon::loadBody() {
    if (body) body->removeFromParent();
    body = add(ProductBody::create(kind, level > lastYoungLevel ? DragonAge::adult : DragonAge::young, false),
               {}, 1);
    body->addShadow();
    face(direction);
    play(DragonSequence::resting);
    placeLevel();
}

void DuelDragon::placeLevel() {
    label->setPosition(0, hasLevelAtFeet ? levelAtFeet : height() + labelGap);
}

void DuelDragon::showLevelAtFeet() {
    hasLevelAtFeet = true;
    placeLevel();
}

void DuelDragon::play(int sequence) {
    body->startNewAnimation(sequence);
}

void DuelDragon::strike() {
    play(DragonSequence::striking);
    run(sequence(delay(strikeSeconds - jumpSeconds),
                 easeIn(moveBy(jumpSeconds, {jumpLength * direction, 0}), 2)));
}

// The figures are drawn facing left.
void DuelDragon::face(float way) {
    direction = way;
    const float size = body->ageLevel() == DragonAge::young ? youngScale : adultScale;
    body->setScale(-direction * size, size);
}

float DuelDragon::height() const {
    return body->ageLevel() == DragonAge::young ? youngHeight : adultHeight;
}

bool DuelDragon::isAt(Vec2 world) const {
    return touchArea->covers(world);
}

void DuelDragon::setAirborne(bool flies) {
    if (Node* shadow = body->childByName("shadow")) shadow->setVisible(!flies);
}

void DuelDragon::showLevelOver(Node& holder, int z) {
    const RefPtr<Label> kept = label.get();
    const Vec2 place = holder.toNode(kept->parent()->toWorld(kept->position()));
    kept->removeFromParentAndCleanup(false);
    kept->setScale(scale());
    holder.add(kept.get(), place, z);
}

void DuelDragon::liftLevel(bool lifted, float aside) {
    if (aside != 0) return label->setAnchor(0.5f - (lifted ? aside / label->size().width : 0), 0.5f);
    const float room = hasLevelAtFeet ? -sunkBy : std::max(liftedHeight / scale() - label->y(), 0.f),
                lift = lifted ? room : 0;
    label->setAnchor(0.5f, 0.5f - lift / label->size().height);
}

void DuelDragon::setLevel(int newLevel) {
    level = newLevel;
    label->setText(std::to_string(level));
    label->run(repeat(sequence(scaleTo(0.1f, 1.3f), scaleTo(0.1f, 1)), 2));
}

void DuelDragon::showEvolveAnimation() {
    if (level < firstFlashLevel) return;
    addEvolveFlash(*this, {0, -10}, 0.7f, 1);
    Minigame::playGameSound("power-up-dragon.mp3");
    run(sequence(delay(evolveSeconds), call([this] {
                     if (level > lastYoungLevel && body->ageLevel() == DragonAge::young) loadBody();
                 })));
}

void DuelDragon::vanish() {
    constexpr float puffGrowSeconds = 0.13f;
    run(sequence(delay(puffGrowSeconds), removeSelf()));
}

void DuelDragon::countLevelDown() {
    dropStep = (level + dropTicks - 1) / dropTicks;
    schedule(&DuelDragon::showLevelDropAnimation, dropTick);
}

void DuelDragon::showLevelDropAnimation(float) {
    level = std::max(level - dropStep, 0);
    label->setText(std::to_string(level));
    if (level == 0) unschedule(&DuelDragon::showLevelDropAnimation);
}
