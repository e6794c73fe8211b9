// Random results of breeding and summoning: first the number of stars, then a dragon kind that has them.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

class DBProductInfo;

namespace RandomDragon {

constexpr int rolls = 10000;  // a roll is a random number from 0 to 9999
constexpr int anyElement = 0;

// `chances` are percentages from one star upwards: "56,34,8.5". The remaining rolls give one star.
int starsOfRoll(std::string_view chances, int roll);
int stars(std::string_view chances);

// A random kind allowed by the player's level. If no kind has both the element and the chosen stars, only the
// element counts; if none has the element, only the stars; then any kind. Empty when the level allows none.
std::optional<int> kind(std::string_view chances, int element = anyElement);

// The price in gems of a random one of these kinds: `price`, or what the dearest of them costs in the market if
// that is less.
std::string fairPrice(const std::string& price, const std::vector<DBProductInfo>& kinds);

}  // namespace RandomDragon
