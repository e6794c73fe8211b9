// The round stand on which the screens present a dragon, in the colours of its element.
#pragma once

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class ProductData;

// `foot` is where the dragon stands. Element 0 is for a stand that waits for its dragon.
Sprite* addDais(Node& parent, int element, Vec2 foot, float width);

// A happy dragon on a dais, and on a second one the silhouette of its next age. `foot` is that of the right one; the left
// one stands as far from the middle.
void addAgeComparison(Node& parent, const ProductData& dragon, Vec2 foot);
