// A challenge that the player can take part in. Its row is in every save; its stages come with its pack.
#pragma once

#include "game/data/Row.h"

class DBChallenge : public SaveRow<DBChallenge> {
public:
    enum Type { tokens = 3, fights = 9 };
    enum Status { open = 0, completed = 1 };

    TABLE(challenge, integer(challengeid), text(challenge_name), integer(challenge_type),
          text(time_start),  // "MM-DD"; "00-00" for start and end means always
          text(time_end), integer(buy_bucks), integer(buy_coins), text(challenge_decription),
          text(challenge_help), integer(challenge_status), integer(tilex), integer(tiley), text(c1),
          text(c2),  // player levels: "0", "5" or "5,20"
          text(c3),  // fights: only available if this dragon kind's picture exists
          text(c4),
          text(c5),  // fights: weekdays, 1 is Monday; "0" all
          text(c6),  // fights: 1 boss, 2 guild
          text(c7),  // fights: requirements for dragons (FightRequirement)
          text(c8),  // the token of each activity; "0" none
          text(c9))

    // Without the completed ones.
    static std::vector<DBChallenge> getAllChallenge() { return select("WHERE challenge_status=0"); }
};
