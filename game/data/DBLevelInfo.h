// A player level: the experience needed for it, and the coins and gems that it adds to the totals in
// DBUserInfo, which can't be spent.
#pragma once

#include "game/data/Row.h"

class DBLevelInfo : public DesignRow<DBLevelInfo> {
public:
    TABLE(levels, integer(levelid), integer(experience), integer(coins), integer(bucks))

    static constexpr const char* order = "ORDER BY levelid";
};
