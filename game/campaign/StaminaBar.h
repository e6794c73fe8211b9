// The heart at the top of the battle maps with the player's stamina and the time until the next point. A tap
// opens NextPuzzlePanel.
#pragma once

#include "engine/core/Geometry.h"
#include "game/EngineNames.h"

namespace engine {
class Label;
class Node;
}  // namespace engine

// `corner` is the position of its upper left corner, `size` its scale.
void addStaminaBar(Node& panel, Vec2 corner, float size = 0.85f);

// Updates the two labels as long as they exist.
void showStamina(Label& points, Label& countdown);
