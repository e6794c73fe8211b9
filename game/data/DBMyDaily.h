// The player's state for a day of the daily event. Without a row, the day hasn't been reached yet.
#pragma once

#include "game/data/Row.h"

class DBMyDaily : public SaveRow<DBMyDaily> {
public:
    TABLE(active_daily, integer(active_id), integer(day_id),
          integer(time_stamp),    // when the day opens; 0 when unknown
          integer(status),        // 1 open
          integer(claim_status),  // 1 reward taken
          text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    using SaveRow::create;
    // `id` is the row's own key or, without `byActiveId`, the id of the day.
    static DBMyDaily create(int id, bool byActiveId) {
        return byActiveId ? create(id) : first("WHERE day_id=?", id);
    }
};
