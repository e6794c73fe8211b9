// Rarely used members of Node. Private to the node, the scheduler and the touch dispatcher.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Node.h"
#include "engine/scene/Timer.h"

namespace engine {

// A listener may be removed while it is being called: hold its shared pointer during the call, and skip
// listeners that are `removed`.
struct TouchListenerEntry {
    TouchListener listener;
    bool removed = false;
    std::size_t number = ++count;  // in the order of adding

    static inline std::size_t count = 0;
};
struct KeyListenerEntry {
    std::function<void(EventKeyboard::KeyCode)> released;
    bool removed = false;
};

struct Node::Extras {
    std::string name;
    std::vector<RefPtr<Timer>> timers;
    // In order of adding.
    std::vector<std::shared_ptr<TouchListenerEntry>> touchListeners;
    std::vector<std::shared_ptr<KeyListenerEntry>> keyListeners;
};

}  // namespace engine
