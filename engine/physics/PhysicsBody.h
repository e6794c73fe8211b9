// Makes a node fall, collide or block others:
//
//     PhysicsBody::attach(*coin, {PhysicsShape::circle(20)}, {.material = {.restitution = 0}});
//
// A body is an invisible child of its node, so it is part of the physics world exactly while the node is in
// the scene. It follows the node, and a dynamic body also moves the node. Its shapes are scaled with the
// node; near scale 0 it doesn't collide. Velocities are world points a second.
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
    float mass = 0;     // 0: from density and area
    float damping = 0;  // the velocity shrinks by e^(-damping t)
    float velocityLimit = std::numeric_limits<float>::infinity();
    // Two bodies collide when each one's collision mask matches the other's category, and are reported when
    // each one's contact mask does. Two static bodies do neither.
    std::uint32_t category = ~0u, collisionMask = ~0u, contactMask = 0;
};

class PhysicsBody : public Node {
public:
    PhysicsBody();
    // Replaces the node's previous body.
    static PhysicsBody* attach(Node& node, std::vector<PhysicsShape> shapes,
                               const BodySettings& settings = {});
    static PhysicsBody* of(const Node& node);  // null when it has none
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
    static void accelerate(cpBody* solid, cpVect gravity, double damping, double seconds);

    void followNode();
    void moveNode();
    void buildShapes();
    void dropShapes();
    void leaveWorld();

    std::vector<PhysicsShape> shapes;
    BodySettings settings;
    PhysicsWorld* world = nullptr;  // null while it is in none
    std::uint64_t number = 0;       // its id in that world; never reused
    cpBody* solid = nullptr;
    std::vector<cpShape*> solidShapes;
    Affine followed;  // the node's transform at the last synchronisation
    Vec2 builtScale;
    bool isPlaced = false;
};

}  // namespace engine
