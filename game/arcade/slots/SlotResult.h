// What a spin of the slot machine shows and what that pays, without a screen.
#pragma once

#include <array>

enum class SlotSymbol { chest, berry, basket, spin, apple, melon, gem };  // in the order of the strips

struct SlotReward {
    enum class Kind { nothing = 0, spins = 3, gemVideo = 8, gems = 9, food = 10 };
    Kind kind = Kind::nothing;
    int amount = 0;
    const char* sound = nullptr;
};

struct SlotResult {
    static constexpr int reelCount = 3, symbolCount = 7;

    // Three of a kind, a pair of chests or gems, or three different others; in any order.
    static SlotResult draw();
    // On the new strips a bag of gems stands in the berry's place.
    SlotReward reward(bool newItems) const;

    std::array<SlotSymbol, reelCount> symbols{};
};
