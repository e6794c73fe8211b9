// What only some nodes have. Private to the node and to those who serve it: scheduler and touch dispatcher.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/Node.h"
#include "engine/scene/Timer.h"

namespace engine {

// A listener may be removed while it is called: hold the shared pointer for the length of the call, and call
// nothing that is `removed`.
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
