// A battle of a campaign: its button on the map, its opponents and its reward.
#pragma once

#include "game/data/Row.h"

class DBBattleInfo : public DesignRow<DBBattleInfo> {
public:
    TABLE(battle_info, integer(battle_id), integer(map_id),
          text(button_text),       // second campaign: text of its button on the map
          text(position),          // its button's position "y,x", from the map picture's lower left; "0" none
          text(opponents),         // kinds and levels: "2801,1;2808,1"
          text(manual_opponents),  // first campaign: opponents in battles fought by hand; "0" for the same
          text(idle_rate),         // what the idle reward earns each second, as a resource list
          text(reward),            // a resource list
          text(spare8), text(spare9),
          text(stage),  // number of the background picture
          text(waves),  // second campaign: lists of opponents joined by "_"
          text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7))

    // A kind of dragon at a level.
    struct Opponent {
        int kind = 0;
        int level = 0;
    };

    void afterReading();

    static const std::vector<DBBattleInfo>& getAllBattleInfo() { return all(); }
    static std::vector<DBBattleInfo> getAllBattleInfo(int mapId);
    static DBBattleInfo getBallteFromBattleId(int battleId) { return create(battleId); }

    // Reads the first `limit` entries of a list of opponents. Skips invalid ones.
    static std::vector<Opponent> readOpponents(std::string_view list, int limit);
    // First campaign: `manual_opponents` if the player currently fights by hand, else `opponents`.
    const std::string& currentOpponents() const;
    // Whether the opponents are a boss: from the fifth battle on, a team of one or two.
    bool isBoss() const;
    // The number shown to the player: ids of the second campaign begin at 2001.
    int number() const { return battle_id % 2000; }
};
