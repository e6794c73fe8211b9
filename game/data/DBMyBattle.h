// The player's progress in one battle: locked, then current, then won.
#pragma once

#include "game/app/Times.h"
#include "game/data/Row.h"

class DBMyBattle : public SaveRow<DBMyBattle> {
public:
    TABLE(my_battle, integer(my_battleid), integer(battleid),
          integer(is_unlock),          // 1 once it may be fought
          integer(is_claim),           // 1 once it is won
          integer(last_time_collect),  // start of the idle reward for this battle; 0 not yet
          integer(number_of_play), integer(number_of_win), text(c1), text(c2), text(c3), text(c4), text(c5),
          text(c6), text(c7), text(c8), text(c9))

    using SaveRow::create;
    // `key` is the row's own key or, without `byRowId`, the id of the battle.
    static DBMyBattle create(int key, bool byRowId) {
        return byRowId ? create(key) : first("WHERE battleid=?", key);
    }
    // Whether no battle of either campaign is won yet.
    static bool isFistTime() { return first("WHERE is_claim=1").my_battleid == 0; }

    bool isCurrent() const { return is_unlock == 1 && is_claim == 0; }
    // Unlocks the battle, starts its idle reward, marks it as won or not, and saves the row.
    void open(bool won) {
        is_unlock = 1;
        is_claim = won;
        last_time_collect = getTime();
        updateDatabase();
    }
};
