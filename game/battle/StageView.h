// The background of a battle: for the whole window, or cropped for screens that show it in a frame.
#pragma once

#include <string>

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

// Covers the window and `margin` around it; for a parent whose origin is that of the safe area. The picture
// is cropped, not squeezed, so that the sun stays round and the horizon is where the formations expect it.
Sprite* createStage(const std::string& picture, float margin);

// The middle of a stage's sky, where no fighter is; relative to the safe area's origin.
Vec2 skyMiddle();

// Shows the full width of the picture. `shownFrom` is the share of its height that is cut off at the top.
Sprite* createStageView(int stage, Size size, float shownFrom);
