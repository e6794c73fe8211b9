// Delays everything triggered by a victory, such as progress banners and the next battle on the map, until
// the result, a level-up and the victory's chests have been shown.
#pragma once

#include <functional>

namespace engine {
class Node;
}

// `then` is called once afterwards, while the node is in the scene.
void afterCelebration(engine::Node& node, std::function<void()> then);

// Name of a child that the HUD has until the victory's chests open. Everything else waits for them; the
// chests wait only for the result and the level-up.
inline constexpr const char* comingChestsName = "comingChests";
