// Draws a tree of nodes into the window's context.
#pragma once

#include "engine/core/Geometry.h"

namespace engine {

class Image;
class Node;

namespace Screen {

bool ready();  // false without a context
void draw(Node& root, Size size);
Image read(Size size);  // the last drawn frame

// Counts for the last drawn frame.
int drawCalls();
int quads();

}  // namespace Screen

}  // namespace engine
