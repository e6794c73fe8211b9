// One finger from touch-down to lift, and the listeners that receive it.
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
    Vec2 previousLocation() const { return before; }  // in the previous event, not at the start
    Vec2 startLocation() const { return start; }
    Vec2 locationInView() const;  // y down, from the window's top left

    // Claims the finger for a scroll view. Nested ones all receive the finger, but only the first to call
    // this gets true.
    bool claimDrag(const Ref* view) {
        if (!dragged) dragged = view;
        return dragged == view;
    }
    bool isDragged() const { return dragged; }  // if so, lifting it doesn't press anything

private:
    friend class TouchDispatcher;
    int finger = 0;
    Vec2 start, before, now;
    const Ref* dragged = nullptr;  // only compared, never dereferenced
};

struct Event {
    Node* currentTarget = nullptr;  // the node whose listener is being called
};

namespace EventKeyboard {
enum class KeyCode { none = 0, back = 6 };
}

// Handlers are optional. `began` claims the touch by returning true; only then are the others called. No
// moves are delivered while the node is paused or outside the scene. If the finger lifts then, or if
// something else that takes touches has covered its first place, `cancelled` is called instead of `ended`.
// After a removal with clean-up nothing is called: undo the effects of a press in Node::onExit. The game
// calls its own handlers with null touch and event to end a drag.
struct TouchListener {
    bool swallows = true;  // a claimed touch doesn't reach the listeners below
    std::function<bool(Touch*, Event*)> began;
    std::function<void(Touch*, Event*)> moved;
    std::function<void(Touch*, Event*)> ended;
    std::function<void(Touch*, Event*)> cancelled;
    // Predicts `began` for scripts, double taps and covered buttons: returns the node that a touch at this
    // world point would press, or null. If unset, every touch presses the listener's node.
    std::function<Node*(Vec2 world)> hit;
    // Helps fingers hit small buttons: returns the point itself when it hits, a point on a small button
    // nearby (`nearestPoint`), or nothing. The nearest result of all uncovered listeners wins. If unset, as
    // for the background of a panel, any button nearby wins.
    std::function<std::optional<Vec2>(Vec2 world)> aim;
    // Set for nodes like cards: small buttons on the node also get touches just beside their picture.
    bool carries = false;
    // The listener belongs to the node's class, as with buttons, so removal with clean-up keeps it.
    bool lasting = false;
};

// Returns the point of a button's box that a touch at `finger` is meant for, or nothing. If the box is
// smaller than a fingertip, touches just beside it count too.
std::optional<Vec2> nearestPoint(const Rect& box, Vec2 finger);

}  // namespace engine
