// What the window shows: draws a tree of nodes into the present context.
#pragma once

#include "engine/core/Geometry.h"

namespace engine {

class Image;
class Node;

namespace Screen {

bool ready();  // without a context nothing can be drawn
void draw(Node& root, Size size);
Image read(Size size);  // the picture drawn last

// Of the picture drawn last.
int drawCalls();
int quads();

}  // namespace Screen

}  // namespace engine
