// One finger from its landing to its lifting, and the listeners that hear of it.
#pragma once

#include <functional>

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

private:
    friend class TouchDispatcher;
    int finger = 0;
    Vec2 start, before, now;
};

struct Event {
    Node* currentTarget = nullptr;  // the node whose listener is being called
};

namespace EventKeyboard {
enum class KeyCode { none = 0, back = 6 };
}

// Any handler may be unset. `began` claims the touch by returning true; only then the others hear of it. The
// game calls its own handlers with null touch and event to end a drag.
struct TouchListener {
    bool swallows = true;
    std::function<bool(Touch*, Event*)> began;
    std::function<void(Touch*, Event*)> moved;
    std::function<void(Touch*, Event*)> ended;
    std::function<void(Touch*, Event*)> cancelled;
};

}  // namespace engine
