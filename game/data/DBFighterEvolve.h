// An evolution tier for one rarity: the price of evolving into it, its bonus and its highest level. Levels
// count from hatching, not from the start of the tier.
#pragma once

#include "game/data/Row.h"

class DBFighterEvolve : public DesignRow<DBFighterEvolve> {
public:
    TABLE(fighter_evolve, integer(fighter_evolve_id), integer(tier), integer(rarity),
          text(price),         // tier 2 uses a remote value instead
          integer(level_cap),  // tier 1 uses a remote value instead
          integer(power_bonus), integer(attack_bonus), integer(defence_bonus), integer(health_bonus),
          integer(speed_bonus), text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7),
          text(c8), text(c9))

    void afterReading();

    using DesignRow::create;
    // Without such a row, all values are 0 and the price is empty.
    static DBFighterEvolve create(int tier, int rarity);
    static const std::vector<DBFighterEvolve>& getAllFighterEvolve() { return all(); }
};
