// The hand that shows a new player what his finger should do. It goes on until it is removed. Places are those of the
// finger's tip, in the parent.
#pragma once

#include <vector>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/ui/Layout.h"

namespace HintHand {

inline constexpr int usualZ = 100;

// `scale` is 1 on a parent that is scaled itself. Without movement, for games that give it their own.
Node* add(Node& parent, Vec2 tip, float scale = deviceScale(), int z = usualZ);
Node* addTapping(Node& parent, Vec2 tip, float scale = deviceScale(), int z = usualZ);
// Presses at the first place, goes through the others in `seconds`, lets go and begins again.
Node* addDragging(Node& parent, const std::vector<Vec2>& way, float seconds = 1, float scale = deviceScale(),
                  int z = usualZ);

}  // namespace HintHand
