// The strength of a fighter in five numbers.
#pragma once

class DBFighterInfo;
class DBProductInfo;

class FighterAttributes {
public:
    // A dragon kind at a level, as the design tables have it grow.
    static FighterAttributes create(const DBProductInfo& kind, const DBFighterInfo& info, int level);

    // Those of a fighter whose kind has no rows.
    int power = 0;
    int attack = 100;
    int defence = 70;
    int maxHealth = 90;
    int speed = 50;
};
