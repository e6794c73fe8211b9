// Delays everything triggered by a victory, such as progress banners and the next battle on the map, until
// the result, a level-up and the victory's chests have been shown.
#pragma once

#include <functional>

namespace engine {
class Node;
}

// `enter` is called once, while the node is in the scene.
void afterCelebration(engine::Node& node, std::function<void()> enter);

// The chests themselves wait only for result and level-up. Until they open, the HUD has a child with this
// name, for which everything else waits.
inline constexpr const char* comingChestsName = "comingChests";
