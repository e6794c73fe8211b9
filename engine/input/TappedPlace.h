// Protects against accidental double taps: remembers the nodes that could be pressed at the place of a recent
// tap, so that a second tap there doesn't press something that the first has just opened or uncovered. Owned
// by the dispatcher, which calls allowsPress before it calls a listener.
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
    // Decides whether a further touch may press the node, and remembers a new node. A node that its window
    // has recreated, with the same name at the same place, counts as the old one. A new node ignores the
    // first touch that hits it. After that, a playing field (`isField`) accepts touches, but a button only
    // after two seconds, because it may take a payment. If a "close" button appears where another one was, it
    // is treated like a field, so that windows can be closed in quick succession.
    bool allowsPress(Node& node, bool isField);

    void passTime(float seconds);  // the real length of a frame, after its touches were reported
    void addFinger() { ++fingersDown; }
    void removeFinger();
    bool isNew() const { return seenNodes.empty(); }  // true until the first touch has registered its nodes
    bool isOver() const;                              // a further touch wouldn't be a double tap any more

private:
    struct SeenNode {
        explicit SeenNode(Node& node);
        bool isSucceededBy(const SeenNode& other) const;
        bool isNear(const SeenNode& other) const;

        WeakPtr<Node> node;
        std::string name, window;  // `window`: class and name of the window that contains the node
        std::type_index kind;
        Vec2 place;
        float since = always;        // the TappedPlace's age when a touch first hit the node
        bool replacesClose = false;  // a "close" button in the place of another one
    };
    // Value of `since` for nodes that the first touch could press.
    static constexpr float always = std::numeric_limits<float>::lowest();

    Vec2 middle;
    std::vector<SeenNode> seenNodes;
    int fingersDown = 0;
    float age = 0, sinceLift = 0;  // seconds
    bool isJustLifted = false;     // in this frame
};

}  // namespace engine
