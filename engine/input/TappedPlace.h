// Protects against accidental double taps: remembers what taps at and around the place of a recent tap would
// have pressed before it, so that a second tap there doesn't press something that the first has just opened,
// moved or uncovered. Owned by the dispatcher, which asks allowsPress before it calls the listeners.
#pragma once

#include <functional>
#include <string>
#include <typeindex>
#include <vector>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"

namespace engine {

class Node;

// The width of a fingertip in points, about 7 mm on a phone.
float fingerBreadth();

// What a tap presses.
struct TapTarget {
    Node* node = nullptr;
    Vec2 place;           // on the node; differs from the finger's if that narrowly misses a button
    bool isField = true;  // a background, playing field or list, not a button
};

class TappedPlace {
public:
    explicit TappedPlace(Vec2 world) : middle(world) {}
    bool isNear(Vec2 world) const;
    // Registers what a tap at this point presses, before the first touch changes it. `node` may be null.
    void remember(Vec2 place, Node* node);
    // Decides whether a further touch may press its target. It may if a tap there would have pressed the same
    // node before the first touch, or if nothing has changed there. A node that its window has recreated, with
    // the same name at the same place, counts as the old one. Any other node is new and ignores the first touch
    // that hits it. After that, a field accepts touches, but a button only after two seconds, because it may
    // take a payment. If a "close" button appears where another one was, it is treated like a field, so that
    // windows can be closed in quick succession. `targetAt` returns what a tap at a point presses now.
    bool allowsPress(const TapTarget& target, Vec2 finger, const std::function<TapTarget(Vec2)>& targetAt);

    void passTime(float seconds);  // the real length of a frame, after its touches were reported
    void addFinger() { ++fingersDown; }
    void removeFinger();
    bool isNew() const { return spots.empty(); }  // true until the first touch
    bool isOver() const;                          // a further touch wouldn't be a double tap any more

private:
    struct SeenNode {
        explicit SeenNode(Node* seen);
        bool isSucceededBy(const SeenNode& other) const;
        bool isNear(const SeenNode& other) const;

        WeakPtr<Node> node;
        std::string name, window;  // `window`: class and name of the window that contains the node
        std::type_index kind;
        Vec2 place;
        float since = 0;             // the TappedPlace's age when a touch first hit the new node
        bool replacesClose = false;  // a "close" button in the place of another one
    };
    struct Spot {
        Vec2 place;
        SeenNode shown;
    };

    Vec2 middle;
    std::vector<Spot> spots;
    std::vector<SeenNode> newNodes;
    int fingersDown = 0;
    float age = 0, sinceLift = 0;  // seconds
    bool isJustLifted = false;     // in this frame
};

}  // namespace engine
