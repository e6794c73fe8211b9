// The battle values that a dragon gains with each level, by its evolution tier and its kind's rarity.
#pragma once

#include "game/data/Row.h"

class DBFighterUpdate : public DesignRow<DBFighterUpdate> {
public:
    TABLE(fighter_update, integer(fighter_update_id), integer(tier), integer(rarity), integer(power),
          integer(attack), integer(defence), integer(health), integer(speed), text(c1), text(c2), text(c3),
          text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    using DesignRow::create;
    // Without such a row all values are 0.
    static DBFighterUpdate create(int tier, int rarity);
    static const std::vector<DBFighterUpdate>& getAllFighterUpdate() { return all(); }
};
