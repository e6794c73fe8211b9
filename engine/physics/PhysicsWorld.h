// The 2D physics of a scene, carried by Chipmunk. World points and seconds, y up. Whoever plays in it takes it over first,
// so that nothing of the last game stays behind.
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

// The nodes of two bodies that have begun to touch.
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

    static PhysicsWorld& ofRunningScene();  // which must have one
    void takeOver(Vec2 gravity, Stepping stepping);

    // A long time is cut into short steps, so that a slow frame throws nothing through a wall.
    void step(float seconds);
    void stepFrame(float seconds);  // the stage's side

    // Called once for a pair of bodies, until they have parted, for as long as the owner is open. It runs between two
    // steps and may change anything; a body that is removed there is reported no more.
    void addContactListener(Node& owner, std::function<void(const PhysicsContact&)> began);

private:
    friend class PhysicsBody;
    using Pair = std::pair<std::uint64_t, std::uint64_t>;  // of bodies' numbers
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
