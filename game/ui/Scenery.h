// Fits landscapes of any proportions into windows of any proportions.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

// Scales a picture, keeping its proportions, until it covers `room`; the rest extends beyond.
void fillRoom(Node& picture, Size room);
