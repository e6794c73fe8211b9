// Battle data of a dragon: a row for each of the player's dragons and each opponent in a battle.
#pragma once

#include "game/data/Row.h"

class DBFighterInfo;

class DBMyFighter : public SaveRow<DBMyFighter> {
public:
    enum Ownership { playersOwn = 1, opponent = 2 };

    TABLE(my_fighter, integer(my_fighterid),
          integer(my_productid),  // key of the player's dragon; 0 for an opponent
          integer(productid),     // its kind
          integer(battleid),      // opponent: the battle it was made for
          text(fighter_name), integer(fighter_level), integer(power), integer(attack), integer(defence),
          integer(health), integer(speed),
          text(skills),  // "8001-1,8002-0": skill ids with their levels, 0 when locked; "0" none
          integer(energy), integer(ownership),
          text(team_info),  // "1,1,3;2,0,-1": team, 1 for a member, place from 1; "0" none
          integer(winloose_count), text(equipment), integer(locked),
          text(c1),  // opponent of the second campaign: its wave
          text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    using SaveRow::create;
    // `key` is the row's own key or, without `byFighterId`, the key of the player's dragon.
    static DBMyFighter create(int key, bool byFighterId);
    static bool deleteOpponentDatabase();
    // All fighters with this Ownership. With `membersOnly` the list is always empty, because it contains only
    // fighters whose `team_info` is "1", and no fighter has that.
    static std::vector<DBMyFighter> teamMember(int owner, bool membersOnly);

    // A team is identified by the battle type that it fights in. Both functions save the row.
    void addFighterInTeam(int team, int place);
    void removeFighterFromTeam(int team);
    // The place in a team, from 1; -1 when not in it.
    int getFighterOrder(int team) const;

    int getElementalValue(const DBFighterInfo& kind) const { return getElementalValue(fighter_level, kind); }
    static int getElementalValue(int level, const DBFighterInfo& kind);

private:
    void setTeamEntry(int team, const std::string& flagAndPlace);
};
