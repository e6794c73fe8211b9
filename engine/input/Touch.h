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
    Vec2 location() const { return now; }             // in world coordinates, y up
    Vec2 previousLocation() const { return before; }  // at the previous event, not at the start
    Vec2 startLocation() const { return start; }
    Vec2 locationInView() const;  // relative to the window's top left, y down

    // Claims the finger for a scroll view. Nested scroll views all receive the finger, but only the first
    // that calls this gets true.
    bool claimDrag(const Ref* view) {
        if (!dragged) dragged = view;
        return dragged == view;
    }
    // If true, lifting the finger doesn't press anything.
    bool isDragged() const { return dragged || isIdle; }

private:
    friend class TouchDispatcher;
    int finger = 0;
    Vec2 start, before, now;
    const Ref* dragged = nullptr;  // only compared, never dereferenced
    bool isIdle = false;           // the second half of a double tap, which mustn't press anything
};

struct Event {
    Node* currentTarget = nullptr;  // the node whose listener is being called
};

namespace EventKeyboard {
enum class KeyCode { none = 0, back = 6 };
}

// Handlers are optional. `began` claims the touch by returning true; only then are the others called. While
// the node is paused or outside the scene, `moved` isn't called. If the finger lifts during that time, or if
// the place that it first touched is covered by another node that takes touches, `cancelled` is called
// instead of `ended`. Once the node is removed with clean-up, no handler is called any more unless the
// listener is `lasting`, so undo the effects of a press in Node::onExit. Handlers must accept null arguments
// if the game itself calls them to end a drag.
struct TouchListener {
    bool swallows = true;  // a claimed touch doesn't reach the listeners below
    std::function<bool(Touch*, Event*)> began;
    std::function<void(Touch*, Event*)> moved;
    std::function<void(Touch*, Event*)> ended;
    std::function<void(Touch*, Event*)> cancelled;
    // Predicts `began` for scripts, double taps and covered buttons: returns the node that a touch at this
    // world point would press, or null. If unset, a touch presses the listener's node wherever `aim` returns the
    // point itself, and everywhere if that is unset too.
    std::function<Node*(Vec2 world)> hit;
    // Helps fingers hit small buttons: returns the point itself when it hits the button, a point on a small
    // button nearby (`nearestPoint`), or nothing. The touch is moved to the nearest result of all uncovered
    // listeners. If `aim` is unset, as for the background of a panel, any button nearby gets the touch.
    std::function<std::optional<Vec2>(Vec2 world)> aim;
    // Set for lists: they also receive a touch that mustn't press anything (see TappedPlace.h), because it may
    // become a drag.
    bool scrolls = false;
    // Set for nodes like cards: small buttons on the node also get touches just beside their picture.
    bool hasSmallButtons = false;
    // The listener belongs to the node's class, as with buttons, so removal with clean-up keeps it.
    bool lasting = false;
};

// Returns the point of a button's box that a touch at `finger` is meant for, or nothing. If the box is
// smaller than a fingertip, touches just beside it count too.
std::optional<Vec2> nearestPoint(const Rect& box, Vec2 finger);

}  // namespace engine
