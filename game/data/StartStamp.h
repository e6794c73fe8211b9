// Reads the start of a waiting time from the save. If it is in the future because the clock was set back, it
// is replaced by the current time and saved. Otherwise the wait would begin again at each start of the game,
// and timed earnings would stop.
#pragma once

#include <string_view>

#include "game/app/Times.h"
#include "game/data/Trade.h"

// Returns 0 when there is none. A start up to `maxAhead` seconds in the future is kept. Features that count
// days pass `monthAhead`, so that setting the clock back and forth gives no day twice. For these, a replaced
// start is remembered for a month: if today's date was wrong, it is restored once it has passed.
inline constexpr int monthAhead = 30 * daySeconds;
int startStamp(std::string_view settingsKey, int maxAhead = 0);
// The same for waits that begin with the first call. While the phone has lost its date, the start isn't
// saved, because a season that began in 1970 would be over for good.
int startStampOrNow(std::string_view settingsKey, int maxAhead = 0);

//     startStamp(egg.myProduct, &DBMyProduct::time_stamp)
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
