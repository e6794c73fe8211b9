// The one fusion that may run: eight hours from its start, for every target. All of it is one text of the settings.
#pragma once

#include <optional>
#include <string>

struct RunningFusion {
    // Empty when none runs, or when the record names no kind of dragon.
    static std::optional<RunningFusion> running();
    void save() const;
    static void clear();
    // The record as it is stored: its numbers joined by "-".
    static std::string getLastTimeFusion();
    static void setLastTimeFusion(const std::string& record);

    int secondsLeft() const;
    int getBucksForInstant() const;
    void halve();

    int target = 0, start = 0;
};
