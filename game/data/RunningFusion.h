// The running fusion; there is at most one. It takes eight hours and is stored as one text in the settings.
#pragma once

#include <optional>
#include <string>

struct RunningFusion {
    // Empty when none is running or the record contains no valid kind of dragon.
    static std::optional<RunningFusion> running();
    void save() const;
    static void clear();
    // The stored record: numbers joined by "-".
    static std::string getLastTimeFusion();
    static void setLastTimeFusion(const std::string& record);

    int secondsLeft() const;
    int getBucksForInstant() const;  // gems for finishing it now
    void halve();                    // halves the time left, without saving

    int target = 0;  // the kind of dragon that it produces
    int start = 0;   // a stamp (Times.h)
};
