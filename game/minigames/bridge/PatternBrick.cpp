#include "game/minigames/bridge/PatternBrick.h"

#include "engine/physics/PhysicsBody.h"
#include "game/app/Constants.h"

namespace {

using enum BrickKind;
using Hook = BridgeCrossGameLevel::Hook;

constexpr float supportRise = 30, supportTurn = 30, hookDistance = 57, plankHookDistance = 52;
constexpr BodySettings falling{.material = {0.1f, 1, 0.5f}, .mass = 20000, .damping = 1.5f};

Sprite* createPicture(std::string_view name) {
    return Sprite::create(imagesMinigameBridgeCrossPath + name + ".png");
}

}  // namespace

PatternBrick* PatternBrick::createSlot(const BridgeCrossGameLevel::Slot& slot) {
    auto* brick = make<PatternBrick>(slot.kind);
    if (slot.kind == hookedPlank) {
        brick->brickDot = brick->add(createPicture("brickdot"), {});
        brick->brickDot->setColor(outlineColor);
        brick->addHook(-plankHookDistance, slot.leftHook);
        brick->addHook(plankHookDistance, slot.rightHook);
    } else if (slot.kind != plank) {
        const bool isLeft = slot.kind == leftPlank || slot.kind == leftSupport;
        brick->addHook(isLeft ? -hookDistance : hookDistance, slot.leftHook);
    }
    if (slot.role == BridgeCrossGameLevel::Role::fixed) brick->fill();
    return brick;
}

PatternBrick* PatternBrick::createLoose(BrickKind kind) {
    auto* brick = make<PatternBrick>(kind);
    brick->structure->setPosition({});
    brick->fill();
    return brick;
}

bool PatternBrick::init(BrickKind ofKind) {
    brickKind = ofKind;
    const bool isSupport = brickKind >= leftSupport;
    structure = addPiece(isSupport ? "connector-curve" : "wood-road");
    highlight = addPiece(isSupport ? "connector-curve-white" : "wood-road-white");
    return Node::init();
}

Sprite* PatternBrick::addPiece(std::string_view name) {
    Sprite* piece = add(createPicture(name), {}, 1);
    piece->setVisible(false);
    if (brickKind < leftSupport) return piece;
    piece->setY(supportRise);
    piece->setRotation(fitClassOf(brickKind) == looseLeftSupport ? -supportTurn : supportTurn);
    return piece;
}

void PatternBrick::addHook(float x, Hook look) {
    if (look == Hook::hidden) return;
    Sprite* hook = add(createPicture("bond"), {x, 0}, 1);
    hook->setFlippedX(x > 0);
    if (look == Hook::turned) hook->setRotation(x > 0 ? 90 : -90);
}

void PatternBrick::fill() {
    structure->setVisible(true);
    if (brickDot) brickDot->setVisible(false);
}

void PatternBrick::initPhysicBody() {
    PhysicsBody::attach(*structure, {PhysicsShape::circle(structure->size().width / 2)}, falling);
}
