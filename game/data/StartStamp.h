// Reads the start of a waiting time from the save. If the start is in the future because the clock was set
// back, it is replaced by the current time, which is saved. Without that, the wait would begin again at each
// start of the game, and timed earnings would stop.
#pragma once

#include <string_view>

#include "game/app/Times.h"
#include "game/data/Trade.h"

// Returns 0 when no start is stored. A start up to `maxAhead` seconds in the future is kept. Features that
// count days pass `monthAhead`, so that setting the clock back and forth gives no day twice. Their replaced
// starts are remembered for a month. As soon as such a start is no longer in the future, it is restored,
// because then the clock was wrong only when the start was replaced.
inline constexpr int monthAhead = 30 * daySeconds;
int startStamp(std::string_view settingsKey, int maxAhead = 0);
// The same, but if no start is stored, the wait begins now. While the phone has lost its date, the start
// isn't saved, because a season that began in 1970 would be over for good.
int startStampOrNow(std::string_view settingsKey, int maxAhead = 0);

// The same for a column of a row: startStamp(egg.myProduct, &DBMyProduct::time_stamp)
template <class Row>
int startStamp(Row& row, int Row::* column) {
    const int stamp = limitToNow(row.*column);
    if (stamp != row.*column && isClockSet())
        (void)Trade::write([&] {
            Trade::change(row).*column = stamp;
            row.updateDatabase();
        });
    return stamp;
}
