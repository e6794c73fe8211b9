// Prices for players who pay in gems instead of coins.
#pragma once

#include "game/data/ResourceList.h"

// A price list ("1,500;2,20") with its coins asked in gems instead: with 7 gems "3,7;2,20". What comes to nothing is left out.
ResourceList getBucksOnlyPrice(ResourceList price, int gems);
