// A dragon kind: its price, its breeding and its income in a habitat. Its battle values are in DBFighterInfo.
// Prices are always in gems, whatever the table says.
#pragma once

#include "game/data/Row.h"

class DBProductInfo : public DesignRow<DBProductInfo> {
public:
    TABLE(product_info, integer(productid),
          integer(categoryid),  // only the kinds of category 2 are listed
          text(name),
          integer(level),    // player level from which it is offered
          integer(element),  // from 1, as in Elements
          integer(rarity),   // from 5 (common) to 1 (rarest)
          integer(star), integer(max_tier), integer(spare8), text(price), text(price_unused), text(spare11),
          integer(spare12), text(spare13),
          text(breed_time),      // a duration
          text(fusion_recipe),   // "2801-1-1-2;2802-2-1-1": kind, element, stars, count; "0" none
          text(coin_base),       // coins a second at level 1
          text(coin_increment),  // coins a second for each further level, written as a duration: "3s" adds 3
          text(c1), text(c2), text(c3), text(c4), text(c5))

    static constexpr const char* order = "ORDER BY level";
    void afterReading();

    // Kinds of this level are prizes: no player reaches it, so shops, books and calendars don't offer them.
    static constexpr int prizeLevel = 1000;
    bool isPrize() const { return level >= prizeLevel; }

    // The listed kinds, sorted by level. All lists below keep this order.
    static const std::vector<DBProductInfo>& getAllProductInfo();
    // Returns defaults with key 0 for kinds that aren't listed.
    static DBProductInfo getProductInfo(int productId);

    // An element, star or level limit of 0 matches any, except for element and star in
    // getElementalWithStarALLProducts.
    static std::vector<DBProductInfo> getLevelALLProducts(int levelLimit);
    static std::vector<DBProductInfo> getElementaLALLProducts(int element, int levelLimit);
    static std::vector<DBProductInfo> getStarLALLProducts(int star, int levelLimit);
    static std::vector<DBProductInfo> getElementalWithStarALLProducts(int element, int star, int levelLimit);
    static std::vector<DBProductInfo> getALLProductOfLevel(int level);
    static std::vector<DBProductInfo> getRarityALLProducts(int rarity);
    static std::vector<DBProductInfo> getStarALLProducts(int star);

    // A random kind for today's offer that costs more than 20 gems; -1 when there is none for the level.
    static int todaysOfferProductWithLebel(int playerLevel);
};
