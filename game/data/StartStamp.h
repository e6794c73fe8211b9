// The start of a waiting time in the save. A start in the future, because the clock was set back, is replaced
// by the current time and saved: otherwise the wait would begin again at each start of the game, and timed
// earnings would stop.
#pragma once

#include <string_view>

#include "game/app/Times.h"
#include "game/data/Trade.h"

// 0 when there is none. Features that count days keep a start less than a month in the future, so that
// setting the clock back and forth gives no day twice. One further ahead is replaced but remembered for a
// month: if today's date was wrong, it is restored once it is no longer in the future.
inline constexpr int monthAhead = 30 * daySeconds;
int startStamp(std::string_view settingsKey, int maxAhead = 0);
// The same for waits that begin with the first call. While the phone has lost its date, the start isn't
// saved: a season that began in 1970 would be over for good.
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
