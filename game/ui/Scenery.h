// Landscapes of any shape in windows of any shape.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

// Scales a picture evenly until it fills a room; what doesn't fit hangs over.
void fillRoom(Node& picture, Size room);
