// The yellow arrow that leads the player to a card or a button of a panel: it hops towards it, squeezes and glows.
#pragma once

#include "engine/core/Geometry.h"
#include "game/EngineNames.h"

namespace engine {
class Node;
}

enum class Pointing { right, down, left };

// Its tip rests here. `scale` is 1 on a card or button, which is scaled itself.
Node* addGuideArrow(Node& parent, Vec2 tip, Pointing way, float scale, int z);
