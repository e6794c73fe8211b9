// A day of the daily event.
#pragma once

#include "game/data/Row.h"

class DBDailyInfo : public DesignRow<DBDailyInfo> {
public:
    TABLE(daily_info, integer(day_id),
          integer(day_number),  // same as day_id
          text(spare2),
          integer(duration),  // seconds until the next day opens
          text(reward),       // a resource list
          text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    static const std::vector<DBDailyInfo>& getAllDailyInfo() { return all(); }
    static DBDailyInfo getDailyInfo(int dayId) { return create(dayId); }
};
