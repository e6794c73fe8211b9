// For what a victory sets off: banners that report progress, the next battle on the map. It waits until the result, the
// level-up that may follow, and the victory's chests have had the screen to themselves.
#pragma once

#include <functional>

namespace engine {
class Node;
}

// `enter` runs once, while the node is on the scene.
void afterCelebration(engine::Node& node, std::function<void()> enter);

// The chests only wait for the result and the level-up, and everything else for them: their node, a child of the HUD, has
// this name until they open.
inline constexpr const char* comingChestsName = "comingChests";
