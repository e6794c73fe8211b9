// Protects against accidental double taps: remembers what could be pressed where a finger tapped a moment
// ago, so that the second tap doesn't press something that the first has just opened or uncovered. Owned by
// the dispatcher, which asks it before calling a listener.
#pragma once

#include <limits>
#include <string>
#include <typeindex>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"

namespace engine {

class Node;

// The width of a fingertip in points, about 7 mm on a phone.
float fingerBreadth();

class TappedPlace {
public:
    explicit TappedPlace(Vec2 world) : middle(world) {}
    bool isNear(Vec2 world) const;
    // Registers a node that the first touch could have pressed.
    void remember(Node& node);
    // Whether a further touch may press the node. A node that its window has recreated, with the same name at
    // the same place, counts as the old one. A new node ignores the first touch that meets it. After that, a
    // game's field accepts touches, but a button only after two seconds, because it may take a payment. If a
    // "close" button appears where another one was, it is treated like a field, so that windows can be closed
    // in quick succession.
    bool allowsPress(Node& node, bool isField);

    void passTime(float seconds);
    void land() { ++fingersDown; }
    void lift();
    bool isFresh() const { return seenNodes.empty(); }
    bool isOver() const;  // a further touch is no longer a double tap

private:
    struct SeenNode {
        explicit SeenNode(Node& node);
        bool isSucceededBy(const SeenNode& other) const;
        bool isNear(const SeenNode& other) const;

        WeakPtr<Node> node;
        std::string name, window;  // `window`: class and name of the window around it
        std::type_index kind;
        Vec2 place;
        float since = always;  // age of this place when a touch first met the node
        bool replacesClose = false;
    };
    static constexpr float always = std::numeric_limits<float>::lowest();

    Vec2 middle;
    std::vector<SeenNode> seenNodes;
    int fingersDown = 0;
    float age = 0, sinceLift = 0;  // seconds
};

}  // namespace engine
