// A habitat that stands on an island.
#pragma once

#include "game/data/Row.h"

class DBProductsLandInfo;

class DBMyProductsLand : public SaveRow<DBMyProductsLand> {
public:
    TABLE(my_products_land, integer(my_product_landid),
          integer(product_landid),  // its kind
          text(my_productid),       // its dragons "17,23" in the order they moved in; "0" none
          integer(screenid), integer(timestamp), integer(tilex), integer(tiley),
          integer(land_level),  // below 1 it takes no dragon
          integer(last_time_coin_collection),
          text(c2),  // kinds with a capacity of their own: dragons it holds
          text(c3), text(c4), text(c5), text(c6))

    // The kind of each habitat of that element, on all islands.
    static std::vector<DBProductsLandInfo> allActiveProductLandsWithElementId(int element);
};
