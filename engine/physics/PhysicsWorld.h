// The 2D physics of a scene, based on Chipmunk. Uses world coordinates in points, y up, and seconds. Each
// minigame first calls configure, to replace the gravity and stepping of the previous one.
#pragma once

#include <cstdint>
#include <functional>
#include <utility>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"

struct cpArbiter;
struct cpSpace;

namespace engine {

class Node;
class PhysicsBody;

// The nodes of two bodies that have just touched.
struct PhysicsContact {
    Node &a, &b;
};

class PhysicsWorld {
public:
    enum class Stepping { byHand, everyFrame };

    PhysicsWorld();
    ~PhysicsWorld();
    PhysicsWorld(const PhysicsWorld&) = delete;
    PhysicsWorld& operator=(const PhysicsWorld&) = delete;

    static PhysicsWorld& ofRunningScene();  // the running scene must have a physics world
    void configure(Vec2 gravity, Stepping stepping);

    // With Stepping::byHand, the minigame calls this itself. Long times are split into short steps, so that a
    // slow frame doesn't let bodies pass through walls.
    void step(float seconds);
    void stepFrame(float seconds);  // called by the stage

    // Calls `began` once when two bodies touch, and again only after they have separated. The listener is
    // called only while its owner is in the scene, and removed when the owner is closed. It is called between
    // two steps, so it may change anything; contacts of a body that it removes aren't reported any more.
    void addContactListener(Node& owner, std::function<void(const PhysicsContact&)> began);

private:
    friend class PhysicsBody;
    using Pair = std::pair<std::uint64_t, std::uint64_t>;  // body numbers
    struct Listener {
        WeakPtr<Node> owner;
        std::function<void(const PhysicsContact&)> began;
    };

    // Called by Chipmunk for each pair of touching bodies. Returns whether they collide.
    static unsigned char onContact(cpArbiter* arbiter, cpSpace*, void* world);
    void add(PhysicsBody& body);
    void remove(PhysicsBody& body);
    Vec2 freePlaceNear(Vec2 place, const PhysicsBody& newBody) const;
    Node* nodeOf(std::uint64_t number) const;
    void stepOnce(float seconds);
    void report(Pair pair);

    cpSpace* space;
    Stepping stepping = Stepping::byHand;
    std::vector<PhysicsBody*> bodies;
    std::uint64_t lastNumber = 0;
    std::vector<Pair> touching, touchedBefore;
    std::vector<Listener> listeners;
};

}  // namespace engine
