// A building, decoration, tree or rock that can stand on an island.
#pragma once

#include "game/data/Row.h"

class DBDecorInfo : public DesignRow<DBDecorInfo> {
public:
    // What an object is, by its `themeid`. All others are plain decorations.
    enum Theme {
        treeOrRock = 99,
        levelDecoration = 500,
        fusionBuilding = 965,
        eggDecoration = 975,
        colosseum = 981,
        nursery = 985,
        breedLab = 999
    };

    TABLE(decor, integer(decorid), text(category), integer(themeid), text(name), integer(buy_bucks),
          integer(buy_coins),
          integer(remove_coins),  // tree or rock: coins to start its removal
          integer(level_id),      // tree or rock: player level needed for that
          integer(special),
          integer(width),  // grid cells
          integer(height),
          integer(experience),  // gained when it is built, or when the tree or rock is gone
          integer(c2),
          integer(c3),  // level decoration: the dragon level it stands for
          integer(c4),  // element that it boosts
          integer(c5), integer(c6))

    void setDefaultValue();

    using DesignRow::create;
    // By its id, or the first that boosts an element.
    static DBDecorInfo create(int key, bool byElement);

    // The dragon level that the player's level decorations allow: that of the next one after his highest.
    static int highestProductLevel();
    static int updateProductLevelDecorId(int dragonLevel);  // the decoration for that level, or 0
    // Any precious decoration or dragon kind that is open at a player level.
    static int leagueBonusDecorWithLebel(int level);
    static int housePrice(int index);  // gems for the first, second, ... house
};
