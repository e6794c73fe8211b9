// The round stand on which the screens present a dragon, in the colours of its element.
#pragma once

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

// `foot` is where the dragon stands. Element 0 is for a stand that waits for its dragon.
Sprite* addDais(Node& parent, int element, Vec2 foot, float width);
