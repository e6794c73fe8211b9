// The strength of a fighter in five numbers.
#pragma once

#include <memory>

class DBFighterInfo;
class DBProductInfo;
class ProductData;

class FighterAttributes {
public:
    // A dragon kind at a level, as the design tables have it grow.
    static FighterAttributes create(const DBProductInfo& kind, const DBFighterInfo& info, int level);
    static FighterAttributes create(const DBProductInfo& kind, int level);
    static FighterAttributes create(int productId, int level);
    // A dragon as it enters a fight. Its defence counts into its health once more.
    static FighterAttributes create(std::shared_ptr<ProductData> dragon);

    // Those of a fighter whose kind has no rows.
    int power = 0;
    int attack = 100;
    int defence = 70;
    int maxHealth = 90;
    int speed = 50;
    std::shared_ptr<ProductData> productData = nullptr;  // null when made from the design tables
};
