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
struct ListenerOfTouches {
    TouchListener listener;
    bool removed = false;
};
struct ListenerOfKeys {
    std::function<void(EventKeyboard::KeyCode)> released;
    bool removed = false;
};

struct Node::Extras {
    std::string name;
    std::vector<RefPtr<Timer>> timers;
    // In order of adding.
    std::vector<std::shared_ptr<ListenerOfTouches>> touchListeners;
    std::vector<std::shared_ptr<ListenerOfKeys>> keyListeners;
};

}  // namespace engine
