// The older format of a save: "scores-old.sqlite" keeps eggs, dragons and farms in one table,
// active_products. LegacySave reads it for the migration. For tables that both formats share, use `allOld` of
// their row class.
#pragma once

#include "game/data/Row.h"

template <class Self>
class OldRow : public SaveRow<Self> {
public:
    static Database& database() { return Databases::legacy; }
};

// A dragon, an egg or a farm.
class DBActiveProduct : public OldRow<DBActiveProduct> {
public:
    static constexpr int eggInNursery = -6;  // value of c4; otherwise c4 contains the dragon's level

    TABLE(active_products, integer(active_productid), integer(productid), integer(screenid),
          integer(timestamp), integer(last_fed), integer(categoryid), integer(positionx), integer(positiony),
          integer(zindex), integer(tilex), integer(tiley), integer(is_coin_added), integer(hatching),
          integer(c1), integer(c2), integer(c3), integer(c4), integer(c5), integer(c6))

    static std::vector<DBActiveProduct> allActiveProducts() { return select(""); }
    // The number of dragons of a kind: the first function counts only hatched ones, the second also eggs.
    static int totalProductCount(int kind) {
        return database().integer("SELECT count(*) FROM active_products WHERE productid=? AND c4>=0", kind);
    }
    static int totalAddedProductCount(int kind) {
        return database().integer("SELECT count(*) FROM active_products WHERE productid=?", kind);
    }
};

// A habitat.
class DBActiveProductsLand : public OldRow<DBActiveProductsLand> {
public:
    TABLE(active_products_land, integer(active_product_landid), integer(product_landid),
          text(active_productid),  // its dragons "4,7"; "0" or empty for none
          integer(screenid), integer(timestamp), integer(tilex), integer(tiley), integer(land_level),
          integer(last_time_coin_collection), text(c2), text(c3), text(c4), text(c5), text(c6))

    static std::vector<DBActiveProductsLand> allActiveProductLands() { return select(""); }
};

// A kind of dragon or farm.
class DBProducts : public OldRow<DBProducts> {
public:
    TABLE(products, integer(productid), integer(categoryid), text(name), integer(adult_time),
          integer(level_id), integer(feed_time), integer(breed_time), integer(buy_coins), integer(buy_bucks),
          integer(sell_coins), integer(tilex), integer(tiley), integer(reqTimeToCollectCoins),
          integer(collectCoinsAmount), integer(no_owned), integer(animation_sequence),
          integer(cross_breedable), integer(breed_cost), integer(experience), integer(experience_coins),
          integer(sell_bucks), integer(sound), integer(c3), integer(c4), integer(c5), integer(c6))
};

class DBOldResource : public OldRow<DBOldResource> {
public:
    TABLE(resources, integer(resid), text(res_name), integer(amount), integer(capacity), text(c1), text(c2),
          text(c3), text(c4), text(c5))
};
