// A timer that continues while the game is closed, for example until the next free try. Its start is stored
// in the settings.
//
//     constexpr StoredTimer freeRoll{"DiceBoard_Free_Roll_Start_Time", 180};
#pragma once

#include <cstdint>
#include <string_view>

struct StoredTimer {
    std::string_view key;
    int seconds = 0;

    // The start as a stamp; 0 when the timer isn't started. If the clock was set back, a start in the future
    // is replaced by the current time.
    int startTime() const;
    int secondsLeft() const;
    bool isOver() const { return secondsLeft() == 0; }  // also true when it isn't started
    std::int64_t endTime() const;                       // as wall-clock time, for a CountdownLabel

    void start() const;
    void clear() const;
};
