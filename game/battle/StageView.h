// The ground of a battle: filling the window, or as a view for screens that show it in a frame.
#pragma once

#include <string>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

// Covers the window and `margin` around it, placed in the points of the safe area. What doesn't fit is cut off, so that
// the sun stays round and the horizon where the formations expect it.
Sprite* createStage(const std::string& picture, float margin);

// Where nobody stands: the middle of a stage's sky, in the points of the safe area.
Vec2 skyMiddle();

// The whole width of the picture. `shownFrom` is the share of its height above the window.
Sprite* createStageView(int stage, Size size, float shownFrom);
