// The animated yellow arrow that points at a card or button in a panel.
#pragma once

#include "engine/core/Geometry.h"
#include "game/EngineNames.h"

namespace engine {
class Node;
}

enum class Pointing { right, down, left };

// The area in which an arrow that points down moves, relative to its tip and for scale 1.
inline constexpr engine::Rect guideArrowRoom{-30, 0, 60, 140};

// `tip` is the position of the arrow's tip. Use `scale` 1 on a card or button, which is already scaled.
// A touch on the arrow presses `button`, or the button that contains the arrow.
Node* addGuideArrow(Node& parent, Vec2 tip, Pointing direction, float scale, int z, Node* button = nullptr);
