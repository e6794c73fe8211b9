// One stage of a challenge: a dragon to be won with tokens, or a fight.
#pragma once

#include "game/data/Row.h"

class DBChallengeComponent : public SaveRow<DBChallengeComponent> {
public:
    enum Type { dragonReward = 2 };
    enum Status { open = 0, finished = 1, rewarded = 2 };  // finished: the dragon can be claimed

    TABLE(challenge_component, integer(challenge_component_id), integer(challengeid),
          text(componentid),  // kind of the prize, or kinds of the opponents
          integer(component_type), text(component_name), integer(component_order),
          text(component_description), integer(timestamp), integer(buy_bucks), integer(component_status),
          text(c2),  // fights: the reward
          text(c3),  // fights: level of the first opponent, number of opponents, two unused numbers
          text(c4),  // damage already done to the boss, in displayed health points
          text(c5), text(c6), text(c7), text(c8), text(c9))

    static std::vector<DBChallengeComponent> getAllChallengeComponent(int challengeId) {
        return select("WHERE challengeid=? ORDER BY component_order ASC", challengeId);
    }
};
