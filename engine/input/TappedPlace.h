// A place that was tapped a moment ago, and what could be pressed there. The second half of a double tap must not press
// what the first half has opened or laid bare: the player hasn't seen it yet. Owned by the dispatcher, which asks here
// before it tells a listener of a touch.
#pragma once

#include <limits>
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
    // The first touch notes here all that it could have pressed.
    void remember(Node& node);
    // Whether a further touch counts for this. What its window has made anew, with the same name in the same place, counts
    // as the old one. A game's field answers from the second touch on that meets it; a button that came up under a tapping
    // finger must have been seen, since it may take a payment. One named "close" takes none: where another lay, it answers
    // like a field, and who closes one window after the other isn't held up.
    bool lets(Node& node, bool isField);

    void passTime(float seconds);
    void land() { ++fingersDown; }
    void lift();
    bool isFresh() const { return sights.empty(); }
    bool isOver() const;  // the next touch is no second half any more

private:
    struct Sight {
        explicit Sight(Node& node);
        bool isSucceededBy(const Sight& other) const;
        bool isNear(const Sight& other) const;

        WeakPtr<Node> node;
        std::string name, window;  // the window's class and name
        std::type_index kind;
        Vec2 place;
        float since = always;  // the place's age when a touch first met it
        bool isNextToClose = false;
    };
    static constexpr float always = std::numeric_limits<float>::lowest();

    Vec2 middle;
    std::vector<Sight> sights;
    int fingersDown = 0;
    float age = 0, sinceLift = 0;  // seconds
};

}  // namespace engine
