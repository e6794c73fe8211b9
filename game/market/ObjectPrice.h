// Prices of habitats, farms and decorations as resource lists, used for cards, checks and payments.
#pragma once

#include "game/data/ResourceList.h"

class DBDecorInfo;
class DBFarmInfo;
class DBProductsLandInfo;

ResourceList priceOf(const DBProductsLandInfo& habitat);
ResourceList priceOf(const DBFarmInfo& farm);
ResourceList priceOf(const DBDecorInfo& decoration);
