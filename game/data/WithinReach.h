// Checks whether the player has the level and the resources for something. Call it before showing an arrow or
// an unrequested offer: items out of reach are shown with level and price, but nothing leads the player to
// them.
#pragma once

#include "game/data/ResourceList.h"

// Neither function changes or reports anything.
bool isWithinReach(int level, const ResourceList& price);
int missingResource(const ResourceList& price);  // the first one that the player lacks; 0 when he can pay
