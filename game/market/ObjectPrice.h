// What habitats, farms and decorations cost: the resource list that the market's card shows, the purchase tests and the
// player pays.
#pragma once

#include <string>

class DBDecorInfo;
class DBFarmInfo;
class DBProductsLandInfo;

std::string priceOf(const DBProductsLandInfo& habitat);
std::string priceOf(const DBFarmInfo& farm);
std::string priceOf(const DBDecorInfo& decoration);
