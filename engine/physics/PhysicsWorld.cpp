#include "engine/physics/PhysicsWorld.h"

#include <chipmunk/chipmunk.h>

#include <cassert>

#include "engine/app/Stage.h"
#include "engine/physics/PhysicsBody.h"
#include "engine/platform/QuietOutput.h"
#include "engine/scene/Scene.h"

namespace engine {

namespace {

constexpr float longestStepSeconds = 1.f / 60;
constexpr double restingOverlap = 0.5;           // in points; allowed, so that resting bodies stay in contact
constexpr double overlapLeftAfterSecond = 0.05;  // share of a larger overlap that remains after a second
// The spiral of freePlaceNear: distance between its places in points, and angle between them in radians.
constexpr float spiralDistance = 3, goldenAngle = 2.39996f;

// Debian's Chipmunk prints its version when the first space is created.
cpSpace* makeSpace() {
    const QuietOutput quiet;
    return cpSpaceNew();
}

PhysicsBody& bodyOf(cpBody* solverBody) {
    return *static_cast<PhysicsBody*>(cpBodyGetUserData(solverBody));
}

template <class List, class Item>
bool contains(const List& list, const Item& item) {
    return std::find(list.begin(), list.end(), item) != list.end();
}

}  // namespace

PhysicsWorld::PhysicsWorld() : space(makeSpace()) {
    cpSpaceSetCollisionSlop(space, restingOverlap);
    cpSpaceSetCollisionBias(space, overlapLeftAfterSecond);
    cpCollisionHandler* handler = cpSpaceAddDefaultCollisionHandler(space);
    handler->preSolveFunc = onContact;
    handler->userData = this;
}

PhysicsWorld::~PhysicsWorld() {
    while (!bodies.empty()) bodies.back()->leaveWorld();
    cpSpaceFree(space);
}

PhysicsWorld& PhysicsWorld::ofRunningScene() {
    assert(Stage::runningScene() && Stage::runningScene()->physicsWorld());
    return *Stage::runningScene()->physicsWorld();
}

void PhysicsWorld::configure(Vec2 gravity, Stepping newStepping) {
    cpSpaceSetGravity(space, cpv(gravity.x, gravity.y));
    stepping = newStepping;
}

void PhysicsWorld::addContactListener(Node& owner, std::function<void(const PhysicsContact&)> began) {
    std::erase_if(listeners, [](const Listener& old) { return !old.owner || old.owner->isClosed(); });
    listeners.push_back({&owner, std::move(began)});
}

void PhysicsWorld::add(PhysicsBody& body) {
    body.world = this;
    body.number = ++lastNumber;
    bodies.push_back(&body);
    cpSpaceAddBody(space, body.solverBody);
}

void PhysicsWorld::remove(PhysicsBody& body) {
    cpSpaceRemoveBody(space, body.solverBody);
    std::erase(bodies, &body);
    body.world = nullptr;
}

// Returns the place itself or, if other bodies are exactly there, one on a small spiral around it. Otherwise
// the solver would push all of them apart along one line.
Vec2 PhysicsWorld::freePlaceNear(Vec2 place, const PhysicsBody& newBody) const {
    const auto othersThere = static_cast<float>(std::ranges::count_if(bodies, [&](const PhysicsBody* other) {
        return other != &newBody && other->isPlaced && other->settings.dynamic &&
               (other->settings.collisionMask & newBody.settings.category) != 0 &&
               other->lastTransform.apply(other->parent()->middle()) == place;
    }));
    return place + Vec2{std::cos(othersThere * goldenAngle), std::sin(othersThere * goldenAngle)} *
                       (spiralDistance * std::sqrt(othersThere));
}

unsigned char PhysicsWorld::onContact(cpArbiter* arbiter, cpSpace*, void* world) {
    CP_ARBITER_GET_BODIES(arbiter, first, second);
    const PhysicsBody &one = bodyOf(first), &other = bodyOf(second);
    const BodySettings &a = one.settings, &b = other.settings;
    if (!a.dynamic && !b.dynamic) return false;
    if ((a.contactMask & b.category) != 0 && (b.contactMask & a.category) != 0) {
        std::vector<Pair>& pairs = static_cast<PhysicsWorld*>(world)->touching;
        const Pair pair = std::minmax(one.number, other.number);
        if (!contains(pairs, pair)) pairs.push_back(pair);
    }
    return (a.collisionMask & b.category) != 0 && (b.collisionMask & a.category) != 0;
}

void PhysicsWorld::stepFrame(float seconds) {
    if (stepping == Stepping::everyFrame) step(seconds);
}

void PhysicsWorld::step(float seconds) {
    if (!(seconds > 0) || bodies.empty()) return;
    const int steps =
        std::max(1, static_cast<int>(std::ceil((seconds - Stage::roundingError) / longestStepSeconds)));
    for (int i = 0; i < steps; ++i) stepOnce(seconds / static_cast<float>(steps));
}

void PhysicsWorld::stepOnce(float seconds) {
    for (PhysicsBody* body : bodies) body->moveBodyToNode();
    touchedBefore.swap(touching);
    touching.clear();
    cpSpaceStep(space, seconds);
    for (PhysicsBody* body : bodies) body->moveNodeToBody();
    for (std::size_t i = 0; i < touching.size(); ++i)
        if (!contains(touchedBefore, touching[i])) report(touching[i]);
}

Node* PhysicsWorld::nodeOf(std::uint64_t number) const {
    const auto found = std::ranges::find(bodies, number, &PhysicsBody::number);
    return found == bodies.end() ? nullptr : (*found)->parent();
}

void PhysicsWorld::report(Pair pair) {
    for (const Listener& listener : std::vector(listeners)) {
        Node *a = nodeOf(pair.first), *b = nodeOf(pair.second);
        if (a && b && listener.owner && listener.owner->isInScene()) listener.began({*a, *b});
    }
}

}  // namespace engine
