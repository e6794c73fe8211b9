// A habitat on an island.
#pragma once

#include "game/data/Row.h"

class DBProductsLandInfo;

class DBMyProductsLand : public SaveRow<DBMyProductsLand> {
public:
    TABLE(my_products_land, integer(my_product_landid),
          integer(product_landid),  // its kind
          text(my_productid),       // its dragons "17,23" in the order they moved in; "0" none
          integer(screenid), integer(timestamp), integer(tilex), integer(tiley),
          integer(land_level),  // below 1 it accepts no dragons
          integer(last_time_coin_collection),
          text(c2),  // its capacity, if its kind's element is `ownCapacity`
          text(c3), text(c4), text(c5), text(c6))

    // The kinds of all habitats with this element, on all islands.
    static std::vector<DBProductsLandInfo> allActiveProductLandsWithElementId(int element);
};
