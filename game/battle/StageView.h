// A window into the ground of a battle, for screens that show it in a frame.
#pragma once

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

// The whole width of the picture. `shownFrom` is the share of its height above the window.
Sprite* createStageView(int stage, Size size, float shownFrom);
