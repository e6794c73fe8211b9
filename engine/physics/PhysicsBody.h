// Makes a node fall, collide or block others:
//
//     PhysicsBody::attach(*coin, {PhysicsShape::circle(20)}, {.material = {.restitution = 0}});
//
// A body is an invisible child of its node, so it is part of the physics world exactly while the node is in
// the scene. It follows the node, and a dynamic body also moves the node. Its shapes are scaled with the
// node; near scale 0 it doesn't collide. Velocities are in points per second, in world coordinates.
#pragma once

#include <cstdint>
#include <limits>
#include <vector>

#include "engine/physics/PhysicsShape.h"
#include "engine/scene/Node.h"

struct cpBody;
struct cpShape;
struct cpVect;

namespace engine {

class PhysicsWorld;

struct BodySettings {
    PhysicsMaterial material;
    bool dynamic = true, gravity = true, rotates = true;
    float mass = 0;     // 0: computed from density and area
    float damping = 0;  // after t seconds, e^(-damping t) of the velocity remains
    float velocityLimit = std::numeric_limits<float>::infinity();
    // Two bodies collide when each one's collision mask matches the other's category. They are reported to
    // contact listeners when each one's contact mask matches the other's category. Two static bodies neither
    // collide nor are reported.
    std::uint32_t category = ~0u, collisionMask = ~0u, contactMask = 0;
};

class PhysicsBody : public Node {
public:
    PhysicsBody();
    // Replaces the node's previous body.
    static PhysicsBody* attach(Node& node, std::vector<PhysicsShape> shapes,
                               const BodySettings& settings = {});
    static PhysicsBody* of(const Node& node);  // null when the node has no body
    bool init(std::vector<PhysicsShape> outline, const BodySettings& chosen);

    Vec2 velocity() const;
    void setVelocity(Vec2 velocity);
    void applyImpulse(Vec2 impulse);  // at the centre

    void onEnter() override;
    void onExit() override;

protected:
    ~PhysicsBody() override;

private:
    friend class PhysicsWorld;
    static void accelerate(cpBody* solverBody, cpVect gravity, double damping, double seconds);

    void moveBodyToNode();
    void moveNodeToBody();
    void buildShapes();
    void dropShapes();
    void leaveWorld();

    std::vector<PhysicsShape> shapes;
    BodySettings settings;
    PhysicsWorld* world = nullptr;       // null while the body is in no world
    std::uint64_t number = 0;            // the body's id in that world; never reused
    cpBody* solverBody = nullptr;        // Chipmunk's counterpart of this body
    std::vector<cpShape*> solverShapes;  // Chipmunk's counterparts of `shapes`
    Affine lastTransform;                // the node's world transform when node and body last matched
    Vec2 builtScale;                     // the node's scale when `solverShapes` were created
    bool isPlaced = false;               // whether `solverBody` has its position in the world
};

}  // namespace engine
