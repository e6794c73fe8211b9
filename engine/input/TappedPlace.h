// Protects against accidental double taps: remembers what a tap has pressed, so that further taps there don't
// press something that the first has just opened, moved or uncovered.
#pragma once

#include <limits>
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
    std::size_t listener = 0;  // number of the listener, in the order of adding
};

class TappedPlace {
public:
    // For a new touch. Call it, and `follow`, before the listeners.
    TappedPlace(Node* target, Vec2 finger);
    // Compares the touch with the last tap, if that was near. As long as a tap at the last place would still press
    // the same (`nodeThere`), nothing has changed for its neighbours either. A node that its window has recreated,
    // with the same name at the same place, counts as the old one. Anything else has appeared with the last tap.
    void follow(const TappedPlace& last, const TapTarget& target, Node* nodeThere);
    void lift();     // call it when the finger has lifted
    void prolong();  // call it when a further tap there was ignored

    Vec2 finger() const { return place; }
    bool isNear(Vec2 world) const;
    bool isRecent() const;  // whether a further tap there would be part of a double tap
    // Whether this may be part of a double tap, and the target has appeared with the first tap.
    bool isIgnored() const;
    // Whether the target has appeared there in the last two seconds, and the player has tapped on without a pause.
    bool isSurprise() const;
    // Whether this is a double tap on the same node.
    bool isRepeated() const { return repeats; }

    static void passTime(float seconds);  // the real length of a frame, after its touches were reported

private:
    struct SeenNode {
        explicit SeenNode(Node* seen);
        bool isSucceededBy(const SeenNode& other) const;

        WeakPtr<Node> node;
        std::string name, window;  // `window`: class and name of the window that contains the node
        std::type_index kind;
        Vec2 place;
    };

    Vec2 place;
    SeenNode pressed;
    std::size_t newestListener;  // at the touch
    // Times in seconds. `appeared`: the lift of the tap that has brought the target here.
    double touched, lifted = 0, prolonged = 0, appeared = -std::numeric_limits<double>::infinity();
    bool repeats = false;
};

}  // namespace engine
