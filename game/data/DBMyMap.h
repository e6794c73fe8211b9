// The player's progress on one map.
#pragma once

#include <optional>

#include "game/app/BattleType.h"
#include "game/data/Row.h"

class DBMyMap : public SaveRow<DBMyMap> {
public:
    TABLE(my_map, integer(my_mapid), integer(map_id),
          integer(is_unlock),  // 1 once unlocked
          integer(is_claim),   // 1 once all its battles are won
          integer(number_of_play), text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7),
          text(c8), text(c9))

    using SaveRow::create;
    // `key` is the row's own key or, without `byRowId`, the id of the map.
    static DBMyMap create(int key, bool byRowId) {
        return byRowId ? create(key) : first("WHERE map_id=?", key);
    }
    // Marks the map, but not its battles, as completed and saves the row.
    void complete() {
        is_unlock = is_claim = 1;
        updateDatabase();
    }
    // The first map of that mode that is still locked. Empty when there is none.
    static std::optional<DBMyMap> getNextUnlockMyMap(BattleType mode);
};
