// A task in a challenge's stage: a number of tokens of one type.
#pragma once

#include "game/data/Row.h"

class DBChallengeUnit : public SaveRow<DBChallengeUnit> {
public:
    enum Status { open = 0, collected = 1 };

    TABLE(challenge_unit, integer(unit_id), integer(challenge_component_id),
          integer(unit_type),  // the token's resource id
          integer(value), integer(unit_status), integer(buy_bucks), text(c1), text(c2), text(c3), text(c4),
          text(c5), text(c6), text(c7), text(c8), text(c9))

    bool isOpen() const { return unit_status == open; }

    static std::vector<DBChallengeUnit> getAllChallengeUnit(int componentId) {
        return select("WHERE challenge_component_id=?", componentId);
    }
};
