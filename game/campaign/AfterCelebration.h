// For what a victory sets off: banners that report progress, the next battle on the map. It waits until the result, and the
// level-up that may follow, have had the screen to themselves.
#pragma once

#include <functional>

namespace engine {
class Node;
}

// `enter` runs once, while the node is on the scene.
void afterCelebration(engine::Node& node, std::function<void()> enter);
