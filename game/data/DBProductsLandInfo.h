// A kind of habitat.
#pragma once

#include "game/data/Row.h"

class DBProductsLandInfo : public DesignRow<DBProductsLandInfo> {
public:
    // Values for habitats without an element of their own. Those with the first two values earn no coins and
    // aren't sold.
    enum Element { fixedHabitat = -100, ownCapacity = -1, anyElement = 0 };

    TABLE(products_land, integer(products_landid), integer(element), text(name),
          integer(level_id),  // player level needed
          integer(spare4), integer(buy_coins), integer(buy_bucks), integer(spare7), integer(spare8),
          integer(width),  // grid cells
          integer(height),
          integer(capacity),       // number of dragons
          integer(experience),     // gained when it is built
          integer(coin_capacity),  // it stops earning at this many coins
          text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    static constexpr const char* order = "ORDER BY level_id";
    void afterReading();

    static const std::vector<DBProductsLandInfo>& allProductsLand() { return all(); }
    static std::vector<DBProductsLandInfo> allProductsLandWithElement(int element);
};
