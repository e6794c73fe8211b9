// What habitats, farms and decorations cost: the resource list that the market's card shows, the purchase tests and the
// player pays.
#pragma once

#include "game/data/ResourceList.h"

class DBDecorInfo;
class DBFarmInfo;
class DBProductsLandInfo;

ResourceList priceOf(const DBProductsLandInfo& habitat);
ResourceList priceOf(const DBFarmInfo& farm);
ResourceList priceOf(const DBDecorInfo& decoration);
