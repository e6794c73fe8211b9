// Battle values of a dragon kind at level 1.
#pragma once

#include "game/data/Row.h"

class DBFighterInfo : public DesignRow<DBFighterInfo> {
public:
    TABLE(fighter_info,
          integer(productid),  // the kind, as in product_info
          text(name),          // name that a new dragon of the kind gets
          integer(power), integer(attack), integer(defence), integer(health), integer(speed),
          text(skills),  // "8001,8002,8003"
          integer(elemental_value), integer(spare9), integer(spare10), integer(spare11), integer(spare12),
          integer(spare13), integer(spare14), integer(spare15), integer(spare16), text(c1), text(c2),
          text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    static const std::vector<DBFighterInfo>& getAllFighterInfo() { return all(); }
    // If the row is missing, its texts are empty, while `create` sets them to "0".
    static DBFighterInfo getFighterInfo(int productId);
};
