// Sizes for screens. Layout numbers are points of a 640 x 960 window; `scaled` converts them to this window.
#pragma once

#include "engine/core/Geometry.h"
#include "game/EngineNames.h"

namespace engine {
class Node;
}

float deviceScale();
inline float scaled(float designPoints) {
    return designPoints * deviceScale();
}
inline Vec2 scaled(float designX, float designY) {
    return Vec2{designX, designY} * deviceScale();
}

// Scale of small windows over a screen: the scale at which a 640 x 960 design fits into the safe area, but at
// least deviceScale.
float popUpScale();

// A node's scaled size, in its parent's space.
Size sizeInParent(const Node& node);
// Scales a node to this width, keeping its proportions.
void fitWidth(Node& node, float width);
