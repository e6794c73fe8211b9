// Converts prices for players who pay with gems instead of coins.
#pragma once

#include <string>
#include <string_view>

// Replaces the coins in a price list by gems: with 7 gems "1,500;2,20" becomes "3,7;2,20". Drops invalid and
// zero entries.
std::string getBucksOnlyPrice(std::string_view priceList, int gems);
