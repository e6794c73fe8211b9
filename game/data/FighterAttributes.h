// The battle values of a fighter.
#pragma once

#include <memory>

class DBFighterInfo;
class DBProductInfo;
class ProductData;

class FighterAttributes {
public:
    // For a dragon kind at a level, calculated from the game's own tables.
    static FighterAttributes create(const DBProductInfo& kind, const DBFighterInfo& info, int level);
    static FighterAttributes create(const DBProductInfo& kind, int level);
    static FighterAttributes create(int productId, int level);
    // For a dragon that enters a battle. Its stored health already includes its defence; here
    // the defence is added a second time.
    static FighterAttributes create(std::shared_ptr<ProductData> dragon);

    // Defaults for a fighter whose kind has no rows.
    int power = 0;
    int attack = 100;
    int defence = 70;
    int maxHealth = 90;
    int speed = 50;
    std::shared_ptr<ProductData> productData = nullptr;  // null when calculated from the game's own tables
};
