// A dragon or an egg that the player owns.
#pragma once

#include "game/data/ResourceList.h"
#include "game/data/Row.h"

class DBMyProduct : public SaveRow<DBMyProduct> {
public:
    TABLE(my_product, integer(my_productid),
          integer(productid),  // its kind
          integer(screenid),   // its island
          text(my_name),
          integer(time_stamp),  // egg: when it was laid; 0 for a hatched dragon
          integer(my_level),    // 0 for an egg
          integer(my_tier),     // evolutions so far
          integer(my_pieces), text(cost),
          text(c1),  // egg: its place "nursery,slot", with the nursery's key
          text(c2),  // egg: 1 once its hatching was counted for goals
          text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    // The price of the next level.
    ResourceList getUpdatePrice() const;

    // The number of dragons and eggs of a kind on the current island; on all islands if no dragon lives
    // on the current one.
    static int totalProductNumber(int productId);
    // The number of hatched dragons on the current island that have reached the level.
    static int totalProductNumberForLevel(int level);
};
