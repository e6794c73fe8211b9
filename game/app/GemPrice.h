// Prices for players who pay in gems instead of coins.
#pragma once

#include <string>
#include <string_view>

// A price list ("1,500;2,20") with its coins asked in gems instead: with 7 gems "3,7;2,20". Entries that are no pair
// of numbers or come to nothing are left out.
std::string getBucksOnlyPrice(std::string_view priceList, int gems);
