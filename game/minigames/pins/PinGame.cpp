#include "game/minigames/pins/PinGame.h"

#include "engine/action/Action.h"
#include "engine/physics/PhysicsBody.h"
#include "engine/physics/PhysicsWorld.h"
#include "game/app/Constants.h"

namespace {

constexpr float gravity = -60, fadeSeconds = 0.35f;
constexpr int stepsPerFrame = 12;  // half a frame each, so physics runs at six times normal speed
constexpr float coinScale = 1.05f, coinInset = 1.5f, coinDensity = 0.03f;
constexpr int coinZ = 2;

}  // namespace

bool PinGame::initPinGame(const std::string& className, const std::string& backgroundPicture) {
    return initMinigame({.id = MinigameId::pullThePin,
                         .name = className,
                         .event = "drag_the_pin",
                         .background = backgroundPicture,
                         .music = "bg-music-minigames-pull.mp3"});
}

void PinGame::loadStage(Vec2 origin, float scale) {
    stage = add(Node::create(), origin, 1);
    stage->setScale(scale);
    PhysicsWorld::ofRunningScene().configure({0, gravity * scale}, PhysicsWorld::Stepping::byHand);
    scheduleUpdate();
}

void PinGame::update(float seconds) {
    for (int step = 0; step < stepsPerFrame; ++step) PhysicsWorld::ofRunningScene().step(seconds / 2);
}

Sprite* PinGame::addPicture(const std::string& file, Vec2 place, float scale, int z) {
    Sprite* picture = stage->add(Sprite::create(file), place, z);
    picture->setScale(scale);
    return picture;
}

void PinGame::makeSolid(Node& node, PhysicsShape shape) {
    PhysicsBody::attach(node, {std::move(shape)}, {.material = {.restitution = 0}, .dynamic = false});
}

Node* PinGame::addSolid(PhysicsShape shape, Vec2 place) {
    Node* solid = stage->add(Node::create(), place);
    makeSolid(*solid, std::move(shape));
    return solid;
}

void PinGame::makeRoll(Sprite& thing, float inset, float density) {
    PhysicsBody::attach(thing, {PhysicsShape::circle(thing.size().height / 2 - inset)},
                        {.material = {density, 0, 0}});
}

void PinGame::loadGold(int coins, Vec2 place) {
    for (int coin = 0; coin < coins; ++coin)
        makeRoll(*addPicture(imagesMinigamePullThePinPath + "cash.png", place, coinScale, coinZ), coinInset,
                 coinDensity);
}

void PinGame::slideOut(Node& pin, Node& collider, Vec2 way, float seconds) {
    pin.run(sequence(moveBy(seconds, way), fadeOut(fadeSeconds)));
    if (&collider != &pin) collider.run(moveBy(seconds, way));
}
