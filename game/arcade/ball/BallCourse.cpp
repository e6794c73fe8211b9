#include "game/arcade/ball/BallCourse.h"

#include "engine/core/Log.h"
#include "engine/physics/ShapeFile.h"
#include "engine/scene/Sprite.h"
#include "game/app/Constants.h"
#include "game/app/Singleton.h"
#include "game/arcade/ball/Universal.h"

namespace {

constexpr float spawnHeight = 45;  // above the hill
constexpr Size groundSize{400, 548}, wallSize{200, 4000};
constexpr float wallDistance = 880;  // from the ball's foot to the left
constexpr int itemZ = 2, ringFrontZ = 21;

struct Shapes : ShapeFile {
    void init() {
        load(imagesMinigameBallJumpPath + "multiple.plist");
        load(imagesMinigameBallJumpPath + "multiple2.plist");
    }
};

void addSolid(Node& parent, BallTag::Tag tag, Vec2 place, Size size) {
    Node* solid = parent.add(Node::create(), place);
    solid->setTag(tag);
    PhysicsBody::attach(*solid, {PhysicsShape::box(size)},
                        {.material = {.restitution = 0}, .dynamic = false, .contactMask = 1});
}

Sprite* addSliding(Node& parent, const std::string& name, BallTag::Tag tag, float scale) {
    Sprite* sprite = parent.add(Sprite::create(Universal::picture(name)), {}, itemZ);
    sprite->setScale(scale);
    sprite->setTag(tag);
    sprite->setName(name);
    const BodyOutline* outline = singleton<Shapes>()->find(name);
    if (!outline) logMissing("shapes", name);
    PhysicsBody::attach(*sprite, outline ? outline->shapes : std::vector{PhysicsShape::box(sprite->size())},
                        {.gravity = false, .rotates = false, .mass = 1, .collisionMask = 0, .contactMask = 1})
        ->setVelocity(BallCourse::itemVelocity * scale);
    return sprite;
}

}  // namespace

void BallCourse::addGround(Node& parent, Vec2 foot, float scale) {
    addSolid(parent, BallTag::ground, foot - Vec2{0, groundSize.height / 2} * scale, groundSize * scale);
    addSolid(parent, BallTag::wall, foot - Vec2{wallDistance, 0} * scale, wallSize * scale);
}

PhysicsBody* BallCourse::addBallBody(Node& ball, float scale) {
    ball.setScale(ballScale * scale);
    ball.setTag(BallTag::ball);
    return PhysicsBody::attach(ball, {PhysicsShape::circle(ballRadius)},
                               {.material = {1, 0, 0.5f},
                                .rotates = false,
                                .mass = 1,
                                .damping = 0.05f,
                                .velocityLimit = 155 * scale,
                                .contactMask = 1});
}

void BallCourse::addItem(Node& parent, const Item& item, Vec2 foot, float distance, float scale) {
    Sprite* sprite = addSliding(parent, std::string(item.name), item.tag, scale);
    sprite->setPosition(foot + Vec2{distance + 2 * sprite->size().width * scale,
                                    slope * distance + (spawnHeight + item.heightOffset) * scale});
    if (item.name != "ring") return;
    sprite->setZ(ringFrontZ);
    addSliding(parent, "ringback", BallTag::ringBack, scale)->setPosition(sprite->position());
}
