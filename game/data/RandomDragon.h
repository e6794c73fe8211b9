// Random results of breeding and summoning: first the number of stars, then a dragon kind that has them.
#pragma once

#include <optional>
#include <string_view>

namespace RandomDragon {

constexpr int rolls = 10000;  // a roll is a random number from 0 to 9999
constexpr int anyElement = 0;

// `chances` are percentages from one star upwards: "56,34,8.5". The remaining rolls give one star.
int starsOfRoll(std::string_view chances, int roll);
int stars(std::string_view chances);

// A random kind allowed by the player's level. If no kind has both the element and the chosen stars, only the
// element counts; if none has the element, only the stars; then any kind. Empty when the level allows none.
std::optional<int> kind(std::string_view chances, int element = anyElement);

}  // namespace RandomDragon
