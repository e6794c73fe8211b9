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
    bool isField = true;       // a background, playing field, list or an object in a landscape, not a button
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
    // Whether this is a double tap on the same node.
    bool repeats(const TapTarget& target) const;
    // Whether the target is a button that has appeared since an earlier touch at this place. Also true for slow double
    // taps, but for two seconds at most after the first touch that hit the button.
    bool isSurprise(const TapTarget& target) const;
    // Registers what an allowed touch presses, before it changes anything.
    void remember(const TapTarget& target, Vec2 finger);

    void passTime(float seconds);  // the real length of a frame, after its touches were reported
    void addFinger() { ++fingersDown; }
    void removeFinger();
    // For taps elsewhere: a player who has tapped something else in the meantime looks before he taps here again.
    void endSlowDoubleTap() { allowsSlowDoubleTap = false; }
    float secondsSinceLift() const { return sinceLift; }
    bool isOver() const;  // a further touch wouldn't even be a slow double tap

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

    bool isDoubleTap() const;
    // Whether the node was there at the last touch, or replaces it.
    bool isExpected(const TapTarget& target, Vec2 finger, Node* nodeThere) const;

    Vec2 place;
    std::optional<SeenNode> pressed;   // by the last allowed touch
    std::size_t newestListener = 0;    // at that touch
    std::optional<SeenNode> surprise;  // the last touched node that had appeared since the touch before
    float surpriseSince = 0;           // the TappedPlace's age at the first touch on `surprise`
    int fingersDown = 0;
    float age = 0, sinceLift = 0;  // seconds
    bool isJustLifted = false;     // in this frame
    bool allowsSlowDoubleTap = true;
};

}  // namespace engine
