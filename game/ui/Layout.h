// Measures of the screens. Layout numbers are points of a 640 x 960 window; `scaled` brings them to the present one.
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

// Of small windows over a screen: they grow with it as far as a 640 x 960 design would.
float popUpScale();

// A node's size as its parent sees it.
Size shownSize(const Node& node);
// Scales a node evenly to this width.
void fitWidth(Node& node, float width);
