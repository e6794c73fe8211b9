// The animated yellow arrow that points at a card or button in a panel.
#pragma once

#include "engine/core/Geometry.h"
#include "game/EngineNames.h"

namespace engine {
class Node;
}

enum class Pointing { right, down, left };

// `tip` is the position of the arrow's tip. Use `scale` 1 on a card or button, which is already scaled.
// A touch on the arrow presses `button`, or the button that contains the arrow.
Node* addGuideArrow(Node& parent, Vec2 tip, Pointing direction, float scale, int z, Node* button = nullptr);

// Lets a touch on an arrow or a pointing hand press `button`, or the button that contains this pointer.
// Otherwise the touch would reach what is behind the pointer.
void letPress(Node& pointer, Node* button = nullptr);
