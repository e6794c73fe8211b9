// A place that was tapped a moment ago, and what could be pressed there. The second half of a double tap must not press
// what the first half has opened or laid bare: the player hasn't seen it yet. Owned by the dispatcher, which asks here
// before it tells a listener of a touch.
#pragma once

#include <limits>
#include <set>
#include <string>
#include <typeindex>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"

namespace engine {

class Node;

// What a finger covers, 7 mm on a phone.
float fingerBreadth();

class TappedPlace {
public:
    explicit TappedPlace(Vec2 world) : middle(world) {}
    bool isNear(Vec2 world) const;
    void look(const std::set<Node*>& reachable);
    void remember(Node& node);
    // Whether this could be pressed here before. What its window has made anew, with the same name in the same place,
    // counts as the old one.
    bool knows(Node& node) const;

    void passTime(float seconds);
    void land() { ++fingersDown; }
    void lift();
    bool isOver() const;  // the next touch is no second half any more
    // False at first, and after so much tapping that the player has seen what has come up meanwhile. Then a touch is free,
    // and it is time to look.
    bool isUpToDate() const;

private:
    static constexpr float never = std::numeric_limits<float>::max();
    struct Sight {
        explicit Sight(Node& node);
        bool isSucceededBy(const Sight& other) const;

        WeakPtr<Node> node;
        std::string name, window;  // the window's class and name
        std::type_index kind;
        Vec2 place;
    };

    Vec2 middle;
    std::vector<Sight> sights;
    int fingersDown = 0;
    float sinceLook = never, sinceLift = 0;  // seconds
};

}  // namespace engine
