// A hand that shows new players what to do. It repeats until it is removed. Positions are those of the
// fingertip, in the parent's space.
#pragma once

#include <vector>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/ui/Layout.h"

namespace HintHand {

inline constexpr int usualZ = 100;

// Adds a hand without animation, for games that move it. Use `scale` 1 if the parent is already scaled.
Node* add(Node& parent, Vec2 tip, float scale = deviceScale(), int z = usualZ);
Node* addTapping(Node& parent, Vec2 tip, float scale = deviceScale(), int z = usualZ);
// The hand presses at the first point, moves through the others within `seconds`, releases and repeats.
Node* addDragging(Node& parent, const std::vector<Vec2>& way, float seconds = 1, float scale = deviceScale(),
                  int z = usualZ);

}  // namespace HintHand
