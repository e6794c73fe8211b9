// One finger from its landing to its lifting, and the listeners that hear of it.
#pragma once

#include <functional>
#include <optional>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"

namespace engine {

class Node;

class Touch : public Ref {
public:
    bool init(int id, Vec2 place) {
        finger = id;
        start = before = now = place;
        return true;
    }
    int id() const { return finger; }
    Vec2 location() const { return now; }             // world points, y up
    Vec2 previousLocation() const { return before; }  // of the last step, not of the start
    Vec2 startLocation() const { return start; }
    Vec2 locationInView() const;  // y down, from the window's top left

    // Scroll views inside one another hear of the same finger; the first to ask is the one that it drags.
    bool drags(const Ref* view) {
        if (!dragged) dragged = view;
        return dragged == view;
    }
    bool isDragged() const { return dragged; }  // a press that became a drag presses nothing

private:
    friend class TouchDispatcher;
    int finger = 0;
    Vec2 start, before, now;
    const Ref* dragged = nullptr;  // only compared
};

struct Event {
    Node* currentTarget = nullptr;  // the node whose listener is being called
};

namespace EventKeyboard {
enum class KeyCode { none = 0, back = 6 };
}

// Any handler may be unset. `began` claims the touch by returning true; only then the others hear of it. While
// its node is paused or outside the scene the moves are held back. A finger that lifts then is reported as
// cancelled, and so is one whose first place has been covered since by something else that takes touches. After a
// removal with clean-up nothing more comes: what a press has set elsewhere is to be undone in
// Node::onExit. The game calls its own handlers with null touch and event to end a drag.
struct TouchListener {
    bool swallows = true;
    std::function<bool(Touch*, Event*)> began;
    std::function<void(Touch*, Event*)> moved;
    std::function<void(Touch*, Event*)> ended;
    std::function<void(Touch*, Event*)> cancelled;
    // For scripts and tests: what a touch at this world point would press, null when it would be let through.
    // Unset: the whole node.
    std::function<Node*(Vec2 world)> hit;
    // What a finger that lands at this world point means: the point itself when it hits, a near one of a small
    // button (`pointMeant`), nothing when it lands elsewhere. Of all that lies open, the nearest gets the touch.
    // Unset, as with the ground of a panel: whatever is near comes first.
    std::function<std::optional<Vec2>(Vec2 world)> aim;
    // Like a card: a small button that stands on it gets the touches beside its picture as well.
    bool carries = false;
    // Belongs to the node's class, as with buttons: removal with clean-up doesn't end it.
    bool lasting = false;
};

// The point of a button's box that is meant by a finger which lands on the box or, when that is smaller than a
// finger, just beside it.
std::optional<Vec2> pointMeant(const Rect& box, Vec2 finger);

}  // namespace engine
