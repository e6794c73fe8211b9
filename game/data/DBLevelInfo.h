// A player level: the experience needed for it and what it adds to the counters of the profile.
#pragma once

#include "game/data/Row.h"

class DBLevelInfo : public DesignRow<DBLevelInfo> {
public:
    TABLE(levels, integer(levelid), integer(experience), integer(coins), integer(bucks))

    static constexpr const char* order = "ORDER BY levelid";
};
