// The round pedestal for a dragon, in the colours of its element.
#pragma once

#include "engine/scene/Sprite.h"
#include "game/EngineNames.h"

class ProductData;

// Adds a pedestal. `foot` is the position for the dragon's feet; element 0 means an empty pedestal.
Sprite* addDais(Node& parent, int element, Vec2 foot, float width);

// Adds the happy dragon on the left pedestal and a silhouette of its next age on the right one. `foot` is the
// position of the silhouette's feet; the left side is symmetrical.
void addAgeComparison(Node& parent, const ProductData& dragon, Vec2 foot);
