// The heart at the top of the battle maps, with the player's stamina and the time until the next point. A tap opens
// the NextPuzzlePanel.
#pragma once

#include "engine/core/Geometry.h"
#include "game/EngineNames.h"

namespace engine {
class Label;
class Node;
}  // namespace engine

// `corner` is where its upper left corner goes, `size` its scale.
void addStaminaBar(Node& panel, Vec2 corner, float size = 0.85f);

// Keeps two labels up to date for as long as they are shown.
void showStamina(Label& points, Label& countdown);
