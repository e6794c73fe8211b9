#include "engine/physics/PhysicsBody.h"

#include <chipmunk/chipmunk.h>

#include "engine/physics/PhysicsWorld.h"
#include "engine/scene/Scene.h"

namespace engine {

namespace {

constexpr float smallestScale = 0.01f;   // below it a node doesn't collide
constexpr float scaleTolerance = 1e-4f;  // smaller changes of scale don't rebuild the shapes
constexpr double smallestArea = 1e-3;    // in square points; also the smallest mass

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

cpShape* makeShape(cpBody* solverBody, const PhysicsShape& shape, Vec2 scale) {
    const auto stretched = [scale](Vec2 point) { return cpv(point.x * scale.x, point.y * scale.y); };
    if (shape.corners.empty())
        return cpCircleShapeNew(solverBody, shape.radius * (scale.x + std::abs(scale.y)) / 2,
                                stretched(shape.center));
    std::vector<cpVect> corners;
    for (Vec2 corner : shape.corners) corners.push_back(stretched(corner));
    return cpPolyShapeNew(solverBody, static_cast<int>(corners.size()), corners.data(), cpTransformIdentity,
                          0);
}

}  // namespace

PhysicsBody::PhysicsBody() = default;

PhysicsBody::~PhysicsBody() {
    leaveWorld();
    if (solverBody) cpBodyFree(solverBody);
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
    // The solver gets static bodies as kinematic ones without velocity, because those can be moved at any
    // time.
    solverBody =
        settings.dynamic ? cpBodyNew(settings.mass > 0 ? settings.mass : 1, INFINITY) : cpBodyNewKinematic();
    cpBodySetUserData(solverBody, this);
    if (settings.dynamic) cpBodySetVelocityUpdateFunc(solverBody, accelerate);
    return Node::init();
}

void PhysicsBody::accelerate(cpBody* solverBody, cpVect gravity, double, double seconds) {
    const BodySettings& bodySettings = static_cast<PhysicsBody*>(cpBodyGetUserData(solverBody))->settings;
    cpBodyUpdateVelocity(solverBody, bodySettings.gravity ? gravity : cpvzero,
                         std::exp(-bodySettings.damping * seconds), seconds);
    cpBodySetVelocity(solverBody, cpvclamp(cpBodyGetVelocity(solverBody), bodySettings.velocityLimit));
}

Vec2 PhysicsBody::velocity() const {
    return fromSolver(cpBodyGetVelocity(solverBody));
}

void PhysicsBody::setVelocity(Vec2 velocity) {
    if (settings.dynamic) cpBodySetVelocity(solverBody, toSolver(velocity));
}

void PhysicsBody::applyImpulse(Vec2 impulse) {
    if (world) moveBodyToNode();  // the mass may depend on the scale
    setVelocity(velocity() + impulse / static_cast<float>(cpBodyGetMass(solverBody)));
}

void PhysicsBody::onEnter() {
    if (PhysicsWorld* sceneWorld = scene()->physicsWorld(); sceneWorld && !world) sceneWorld->add(*this);
}

void PhysicsBody::onExit() {
    leaveWorld();
}

void PhysicsBody::leaveWorld() {
    if (!world) return;
    dropShapes();
    world->remove(*this);
    isPlaced = false;
}

void PhysicsBody::moveBodyToNode() {
    const Affine nodeToWorld = parent()->toWorld();
    if (isPlaced && isSame(nodeToWorld, lastTransform)) return;
    lastTransform = nodeToWorld;
    const Vec2 place = nodeToWorld.apply(parent()->middle());
    cpBodySetPosition(solverBody,
                      toSolver(isPlaced || !settings.dynamic ? place : world->freePlaceNear(place, *this)));
    cpBodySetAngle(solverBody, angleOf(nodeToWorld));
    if (!isPlaced || scaleOf(nodeToWorld).distance(builtScale) > scaleTolerance) buildShapes();
    isPlaced = true;
}

void PhysicsBody::moveNodeToBody() {
    if (!settings.dynamic) return;
    Node& node = *parent();
    const Affine parentToWorld = node.parent() ? node.parent()->toWorld() : Affine{};
    if (settings.rotates) {
        const double turned =
            std::remainder(cpBodyGetAngle(solverBody) - angleOf(lastTransform), 2 * std::numbers::pi);
        const float degrees = static_cast<float>(turned) / radiansPerDegree;
        node.setRotation(node.rotation() + (scaleOf(parentToWorld).y < 0 ? degrees : -degrees));
    }
    const Vec2 wanted = parentToWorld.inverse().apply(fromSolver(cpBodyGetPosition(solverBody)));
    node.setPosition(node.position() + wanted - node.toParent().apply(node.middle()));
    lastTransform = node.toWorld();
}

void PhysicsBody::buildShapes() {
    dropShapes();
    builtScale = scaleOf(lastTransform);
    if (std::min(builtScale.x, std::abs(builtScale.y)) < smallestScale) return;
    double area = 0;
    for (const PhysicsShape& shape : shapes) {
        cpShape* made = makeShape(solverBody, shape, builtScale);
        if (!(cpShapeGetArea(made) > smallestArea)) {
            cpShapeFree(made);
            continue;
        }
        area += cpShapeGetArea(made);
        cpShapeSetElasticity(made, settings.material.restitution);
        cpShapeSetFriction(made, settings.material.friction);
        solverShapes.push_back(cpSpaceAddShape(world->space, made));
    }
    if (!settings.dynamic || solverShapes.empty()) return;
    const double mass =
        settings.mass > 0 ? settings.mass : std::max(area * settings.material.density, smallestArea);
    cpBodySetMass(solverBody, mass);
    // Uses the moment of inertia of a disc with the same area.
    if (settings.rotates) cpBodySetMoment(solverBody, mass * area / (2 * std::numbers::pi));
}

void PhysicsBody::dropShapes() {
    for (cpShape* shape : solverShapes) {
        cpSpaceRemoveShape(world->space, shape);
        cpShapeFree(shape);
    }
    solverShapes.clear();
}

}  // namespace engine
