// The luck of breeding and summoning: first a number of stars by their chances, then a kind of dragon that has them.
#pragma once

#include <optional>
#include <string_view>

namespace DragonDraw {

constexpr int rolls = 10000;
constexpr int anyElement = 0;

// `chances` are percentages from one star upwards: "56,34,8.5". Rolls that they leave over give one star.
int starsOfRoll(std::string_view chances, int roll);
int stars(std::string_view chances);

// A kind that the player's level allows. Where there is none of this element and these stars, the element counts
// more than the stars, and at last any will do. Empty when the level allows none at all.
std::optional<int> kind(std::string_view chances, int element = anyElement);

}  // namespace DragonDraw
