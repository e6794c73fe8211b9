// When a wait in the save began. A start that lies ahead, since the clock was set back, becomes now and is saved as now:
// otherwise the wait would begin anew whenever the game starts, and what earns with time would stand still.
#pragma once

#include <string_view>

#include "game/app/Times.h"
#include "game/data/Trade.h"

// 0 when there is none. What counts days keeps a start that lies ahead by less than a month: who sets the clock back and on
// again gets no day twice. One that lies farther ahead is remembered for a month: when it was today's date that was wrong, it
// comes back as soon as it lies ahead no more.
inline constexpr int monthAhead = 30 * daySeconds;
int startStamp(std::string_view settingsKey, int keptAhead = 0);
// The same for what begins when it is first asked for. While a phone has lost its date it begins again and again, unsaved:
// a season that began in 1970 would be over for good.
int startStampOrNow(std::string_view settingsKey, int keptAhead = 0);

//     startStamp(egg.myProduct, &DBMyProduct::time_stamp)
template <class Row>
int startStamp(Row& row, int Row::*column) {
    const int stamp = notAhead(row.*column);
    if (stamp != row.*column && isClockSet())
        (void)Trade::write([&] {
            Trade::change(row).*column = stamp;
            row.updateDatabase();
        });
    return stamp;
}
