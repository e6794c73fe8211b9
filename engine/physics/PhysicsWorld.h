// The 2D physics of a scene, based on Chipmunk. World points and seconds, y up. Each game calls takeOver
// first, to replace the gravity and stepping of the previous one.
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

    static PhysicsWorld& ofRunningScene();  // the scene must have one
    void takeOver(Vec2 gravity, Stepping stepping);

    // Long times are split into short steps, so that a slow frame doesn't let bodies pass through walls.
    void step(float seconds);
    void stepFrame(float seconds);  // called by the stage

    // Calls `began` once when two bodies touch, and again only after they have separated. The listener ends
    // when its owner is closed. It is called between two steps, so it may change anything; a body that it
    // removes isn't reported again.
    void addContactListener(Node& owner, std::function<void(const PhysicsContact&)> began);

private:
    friend class PhysicsBody;
    using Pair = std::pair<std::uint64_t, std::uint64_t>;  // body numbers
    struct Listener {
        WeakPtr<Node> owner;
        std::function<void(const PhysicsContact&)> began;
    };

    static unsigned char meet(cpArbiter* arbiter, cpSpace*, void* world);
    void admit(PhysicsBody& body);
    void dismiss(PhysicsBody& body);
    Vec2 freePlaceNear(Vec2 place, const PhysicsBody& newcomer) const;
    Node* nodeOf(std::uint64_t number) const;
    void stepOnce(float seconds);
    void report(Pair pair);

    cpSpace* space;
    Stepping stepping = Stepping::byHand;
    std::vector<PhysicsBody*> bodies;
    std::uint64_t admitted = 0;
    std::vector<Pair> touching, touchedBefore;
    std::vector<Listener> listeners;
};

}  // namespace engine
