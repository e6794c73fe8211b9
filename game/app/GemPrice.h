// Converts prices and rewards for players who pay with gems instead of coins.
#pragma once

#include "game/data/ResourceList.h"

// Replaces the coins in a resource list by gems: with 7 gems "1,500;2,20" becomes "3,7;2,20". Drops
// entries of 0, so 0 gems only remove the coins.
ResourceList getBucksOnlyPrice(ResourceList price, int gems);
