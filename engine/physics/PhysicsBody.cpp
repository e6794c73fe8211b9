#include "engine/physics/PhysicsBody.h"

#include <chipmunk/chipmunk.h>

#include "engine/physics/PhysicsWorld.h"
#include "engine/scene/Scene.h"

namespace engine {

namespace {

constexpr float smallestScale = 0.01f, sameScale = 1e-4f;
constexpr double smallestArea = 1e-3;

cpVect toSolver(Vec2 point) {
    return cpv(point.x, point.y);
}

Vec2 fromSolver(cpVect point) {
    return {static_cast<float>(point.x), static_cast<float>(point.y)};
}

bool isSame(const Affine& p, const Affine& q) {
    return p.a == q.a && p.b == q.b && p.c == q.c && p.d == q.d && p.tx == q.tx && p.ty == q.ty;
}

double angleOf(const Affine& transform) {
    return std::atan2(transform.b, transform.a);
}

// The scale without the rotation that angleOf returns. Mirroring gives a negative y.
Vec2 scaleOf(const Affine& transform) {
    const float x = std::hypot(transform.a, transform.b);
    return {x, x > 0 ? (transform.a * transform.d - transform.b * transform.c) / x : 0};
}

cpShape* makeShape(cpBody* solid, const PhysicsShape& shape, Vec2 scale) {
    const auto stretched = [scale](Vec2 point) { return cpv(point.x * scale.x, point.y * scale.y); };
    if (shape.corners.empty())
        return cpCircleShapeNew(solid, shape.radius * (scale.x + std::abs(scale.y)) / 2,
                                stretched(shape.center));
    std::vector<cpVect> corners;
    for (Vec2 corner : shape.corners) corners.push_back(stretched(corner));
    return cpPolyShapeNew(solid, static_cast<int>(corners.size()), corners.data(), cpTransformIdentity, 0);
}

}  // namespace

PhysicsBody::PhysicsBody() = default;

PhysicsBody::~PhysicsBody() {
    leaveWorld();
    if (solid) cpBodyFree(solid);
}

PhysicsBody* PhysicsBody::attach(Node& node, std::vector<PhysicsShape> shapes, const BodySettings& settings) {
    if (PhysicsBody* old = of(node)) old->removeFromParent();
    auto* body = make<PhysicsBody>(std::move(shapes), settings);
    node.addChild(body);
    return body;
}

PhysicsBody* PhysicsBody::of(const Node& node) {
    for (Node* child : node.children())
        if (auto* body = dynamic_cast<PhysicsBody*>(child)) return body;
    return nullptr;
}

bool PhysicsBody::init(std::vector<PhysicsShape> outline, const BodySettings& chosen) {
    shapes = std::move(outline);
    settings = chosen;
    setVisible(false);
    // For the solver, static bodies are kinematic ones without velocity, because those can always be moved.
    solid =
        settings.dynamic ? cpBodyNew(settings.mass > 0 ? settings.mass : 1, INFINITY) : cpBodyNewKinematic();
    cpBodySetUserData(solid, this);
    if (settings.dynamic) cpBodySetVelocityUpdateFunc(solid, accelerate);
    return Node::init();
}

void PhysicsBody::accelerate(cpBody* solid, cpVect gravity, double, double seconds) {
    const BodySettings& own = static_cast<PhysicsBody*>(cpBodyGetUserData(solid))->settings;
    cpBodyUpdateVelocity(solid, own.gravity ? gravity : cpvzero, std::exp(-own.damping * seconds), seconds);
    cpBodySetVelocity(solid, cpvclamp(cpBodyGetVelocity(solid), own.velocityLimit));
}

Vec2 PhysicsBody::velocity() const {
    return fromSolver(cpBodyGetVelocity(solid));
}

void PhysicsBody::setVelocity(Vec2 velocity) {
    if (settings.dynamic) cpBodySetVelocity(solid, toSolver(velocity));
}

void PhysicsBody::applyImpulse(Vec2 impulse) {
    if (world) followNode();  // the mass may depend on the scale
    setVelocity(velocity() + impulse / static_cast<float>(cpBodyGetMass(solid)));
}

void PhysicsBody::onEnter() {
    if (PhysicsWorld* ofScene = scene()->physicsWorld(); ofScene && !world) ofScene->admit(*this);
}

void PhysicsBody::onExit() {
    leaveWorld();
}

void PhysicsBody::leaveWorld() {
    if (!world) return;
    dropShapes();
    world->dismiss(*this);
    isPlaced = false;
}

void PhysicsBody::followNode() {
    const Affine now = parent()->toWorld();
    if (isPlaced && isSame(now, followed)) return;
    followed = now;
    const Vec2 place = now.apply(parent()->middle());
    cpBodySetPosition(solid,
                      toSolver(isPlaced || !settings.dynamic ? place : world->freePlaceNear(place, *this)));
    cpBodySetAngle(solid, angleOf(now));
    if (!isPlaced || scaleOf(now).distance(builtScale) > sameScale) buildShapes();
    isPlaced = true;
}

void PhysicsBody::moveNode() {
    if (!settings.dynamic) return;
    Node& node = *parent();
    const Affine outer = node.parent() ? node.parent()->toWorld() : Affine{};
    if (settings.rotates) {
        const double turned = std::remainder(cpBodyGetAngle(solid) - angleOf(followed), 2 * std::numbers::pi);
        const float degrees = static_cast<float>(turned) / radian;
        node.setRotation(node.rotation() + (scaleOf(outer).y < 0 ? degrees : -degrees));
    }
    const Vec2 wanted = outer.inverse().apply(fromSolver(cpBodyGetPosition(solid)));
    node.setPosition(node.position() + wanted - node.toParent().apply(node.middle()));
    followed = node.toWorld();
}

void PhysicsBody::buildShapes() {
    dropShapes();
    builtScale = scaleOf(followed);
    if (std::min(builtScale.x, std::abs(builtScale.y)) < smallestScale) return;
    double area = 0;
    for (const PhysicsShape& shape : shapes) {
        cpShape* made = makeShape(solid, shape, builtScale);
        if (!(cpShapeGetArea(made) > smallestArea)) {
            cpShapeFree(made);
            continue;
        }
        area += cpShapeGetArea(made);
        cpShapeSetElasticity(made, settings.material.restitution);
        cpShapeSetFriction(made, settings.material.friction);
        solidShapes.push_back(cpSpaceAddShape(world->space, made));
    }
    if (!settings.dynamic || solidShapes.empty()) return;
    const double mass =
        settings.mass > 0 ? settings.mass : std::max(area * settings.material.density, smallestArea);
    cpBodySetMass(solid, mass);
    // Uses the moment of inertia of a disc with the same area.
    if (settings.rotates) cpBodySetMoment(solid, mass * area / (2 * std::numbers::pi));
}

void PhysicsBody::dropShapes() {
    for (cpShape* shape : solidShapes) {
        cpSpaceRemoveShape(world->space, shape);
        cpShapeFree(shape);
    }
    solidShapes.clear();
}

}  // namespace engine
