// A number that a minigame stores in the settings: its level, tutorial step or best time.
//
//     constexpr StoredNumber storedLevel{"Pillar_Minigame_Level_", 1};
#pragma once

#include <cstdint>
#include <string_view>

#include "engine/files/Settings.h"

struct StoredNumber {
    std::string_view key;
    int first = 0;  // the value until one is stored

    int get() const { return engine::Settings::getInt(key, first); }
    void set(int number) const { engine::Settings::setInt(key, number); }
    // The number plus one; wraps around to `first` after the largest integer.
    int next() const { return get() == INT32_MAX ? first : get() + 1; }
    // The index (from 0) into a table of `rows` levels that repeat. Valid for any stored number.
    int row(int rows) const { return static_cast<int>(((std::int64_t{get()} - first) % rows + rows) % rows); }
    // The next number, which wraps around after `rows` levels.
    int nextOf(int rows) const { return first + (row(rows) + 1) % rows; }
};
