// Protects against accidental double taps: remembers what a recent tap has pressed, so that a second tap there
// doesn't press something that the first has just opened, moved or uncovered. Owned by the dispatcher, which
// asks allowsPress before it calls the listeners.
#pragma once

#include <optional>
#include <string>
#include <typeindex>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"

namespace engine {

class Node;

// The width of a fingertip in points, about 7 mm on a phone.
float fingerBreadth();

// The target of a tap.
struct TapTarget {
    Node* node = nullptr;
    Vec2 place;                // on the node; differs from the finger's if that narrowly misses a button
    bool isField = true;       // a background, playing field or list, not a button
    std::size_t listener = 0;  // number of the listener, in the order of adding
};

class TappedPlace {
public:
    explicit TappedPlace(Vec2 world) : place(world) {}
    Vec2 lastPlace() const { return place; }  // of the last touch that could press something
    bool isNear(Vec2 world) const;
    // Decides whether a touch may press its target. The first one may. A further one may press the same as the last
    // touch, and neighbours if a tap at the last place would still press the same (`nodeThere`). A node that its
    // window has recreated, with the same name at the same place, counts as the old one. Any other node ignores
    // the first touch that hits it. After that, a field accepts touches, but a button only after two seconds,
    // because it may take a payment. If a "close" button appears where another one was, it is treated like a
    // field, so that windows can be closed in quick succession.
    bool allowsPress(const TapTarget& target, Vec2 finger, Node* nodeThere);
    // Whether the last touch has pressed the same node.
    bool repeats(const TapTarget& target) const;
    // Registers what an allowed touch presses, before it changes anything.
    void remember(const TapTarget& target, Vec2 finger);

    void passTime(float seconds);  // the real length of a frame, after its touches were reported
    void addFinger() { ++fingersDown; }
    void removeFinger();
    bool isOver() const;  // a further touch wouldn't be a double tap any more

private:
    struct SeenNode {
        explicit SeenNode(Node* seen);
        bool isSucceededBy(const SeenNode& other) const;
        bool isNear(const SeenNode& other) const;

        WeakPtr<Node> node;
        std::string name, window;  // `window`: class and name of the window that contains the node
        std::type_index kind;
        Vec2 place;
    };

    Vec2 place;
    std::optional<SeenNode> pressed;  // by the last allowed touch
    std::size_t newestListener = 0;   // at that touch
    std::optional<SeenNode> refused;  // the last node that ignored a touch
    float refusedSince = 0;           // the TappedPlace's age at the first touch that `refused` ignored
    int fingersDown = 0;
    float age = 0, sinceLift = 0;  // seconds
    bool isJustLifted = false;     // in this frame
};

}  // namespace engine
