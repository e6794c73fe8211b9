// What makes a node fall, collide or stand in the way:
//
//     PhysicsBody::attach(*coin, {PhysicsShape::circle(20)}, {.material = {.restitution = 0}});
//
// A body is an invisible child of its node, so it is in the scene's world exactly while the node is in the scene. It goes
// wherever the node is moved, and a dynamic one moves the node in turn. Its shapes follow the node's total scale; near
// scale 0 it touches nothing. Velocities are world points a second.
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
    // Two bodies push when each one's collision mask meets the other's category, and are reported when each one's
    // contact mask does. Two static bodies do neither.
    std::uint32_t category = ~0u, collisionMask = ~0u, contactMask = 0;
};

class PhysicsBody : public Node {
public:
    PhysicsBody();
    // Replaces the body that the node had.
    static PhysicsBody* attach(Node& node, std::vector<PhysicsShape> shapes,
                               const BodySettings& settings = {});
    static PhysicsBody* of(const Node& node);  // or null
    bool init(std::vector<PhysicsShape> outline, const BodySettings& chosen);

    Vec2 velocity() const;
    void setVelocity(Vec2 velocity);
    void applyImpulse(Vec2 impulse);  // at the middle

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
    PhysicsWorld* world = nullptr;  // while it is in one
    std::uint64_t number = 0;       // in that world; never given twice
    cpBody* solid = nullptr;
    std::vector<cpShape*> solidShapes;
    Affine followed;  // the node's transform when body and node last agreed
    Vec2 builtScale;
    bool isPlaced = false;
};

}  // namespace engine
