// The result of a spin and its reward, independent of the display.
#pragma once

#include <array>

enum class SlotSymbol { chest, berry, basket, spin, apple, melon, gem };  // in their order on the reels

struct SlotReward {
    enum class Kind { nothing = 0, spins = 3, gemVideo = 8, gems = 9, food = 10 };
    Kind kind = Kind::nothing;
    int amount = 0;
    const char* sound = nullptr;
};

struct SlotResult {
    static constexpr int reelCount = 3, symbolCount = 7;

    // Three equal symbols, a pair of chests or gems, or three different others; in any order.
    static SlotResult randomResult();
    // With `newItems` a bag of gems replaces the berry, and three gems win less.
    SlotReward reward(bool newItems) const;

    std::array<SlotSymbol, reelCount> symbols{};
};
