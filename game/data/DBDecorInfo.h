// A building, decoration, tree or rock that can be placed on an island.
#pragma once

#include "game/data/Row.h"

class DBDecorInfo : public DesignRow<DBDecorInfo> {
public:
    // The kind of object, by its `themeid`. All other values are plain decorations.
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
          integer(level_id),      // tree or rock: player level needed to remove it
          integer(special),       // player level from which it can be a league bonus; 0 never
          integer(width),         // grid cells
          integer(height),
          integer(experience),  // gained when it is built, or when the tree or rock is removed
          integer(c2),
          integer(c3),  // level decoration: the dragon level that it belongs to
          integer(c4),  // element that it boosts
          integer(c5), integer(c6))

    void setDefaultValue();

    using DesignRow::create;
    // `key` is the id or, with `byElement`, an element: then returns the first object that boosts it.
    static DBDecorInfo create(int key, bool byElement);

    // The highest dragon level that the player's level decorations allow: the level of the next decoration
    // that he lacks, or ten more than that of the last one.
    static int highestProductLevel();
    static int updateProductLevelDecorId(int dragonLevel);  // the id of the decoration for that level, or 0
    // The id of a random decoration that costs gems, or of a random dragon kind, available at a player level.
    static int leagueBonusDecorWithLebel(int level);
    static int housePrice(int index);  // in gems; the first house has index 0. Currently unused
};
