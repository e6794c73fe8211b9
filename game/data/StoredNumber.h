// A number that a game keeps between two visits: its level, its tutorial step, a best time.
//
//     constexpr StoredNumber storedLevel{"Pillar_Minigame_Level_", 1};
#pragma once

#include <cstdint>
#include <string_view>

#include "engine/files/Settings.h"

struct StoredNumber {
    std::string_view key;
    int first = 0;  // until one is stored

    int get() const { return engine::Settings::getInt(key, first); }
    void set(int number) const { engine::Settings::setInt(key, number); }
    // One more; after the largest number the first comes again.
    int next() const { return get() == INT32_MAX ? first : get() + 1; }
    // The row, from 0, of a table of so many levels that are played round and round. Holds for any stored number.
    int row(int rows) const { return static_cast<int>(((std::int64_t{get()} - first) % rows + rows) % rows); }
    // The number after this one in such a table.
    int nextOf(int rows) const { return first + (row(rows) + 1) % rows; }
};
