// A wait that goes on while the game is closed, such as the one for a free try. Its start stands in the settings.
//
//     constexpr StoredTimer freeRoll{"DiceBoard_Free_Roll_Start_Time", 180};
#pragma once

#include <cstdint>
#include <string_view>

struct StoredTimer {
    std::string_view key;
    int seconds = 0;

    // 0 when it was never started. A start in the future, after the clock was set back, becomes now.
    int startTime() const;
    int secondsLeft() const;
    bool isOver() const { return secondsLeft() == 0; }
    std::int64_t endTime() const;  // on the wall clock, for a CountdownLabel

    void start() const;
    void clear() const;
};
