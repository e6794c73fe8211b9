// The round pedestal for a dragon, in the colours of its element.
#pragma once

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class ProductData;

// `foot` is the position of the dragon's feet. Element 0 is for an empty pedestal.
Sprite* addDais(Node& parent, int element, Vec2 foot, float width);

// A happy dragon on a pedestal, and on a second one the silhouette of its next age. `foot` is for the right
// one; the left one is placed symmetrically.
void addAgeComparison(Node& parent, const ProductData& dragon, Vec2 foot);
