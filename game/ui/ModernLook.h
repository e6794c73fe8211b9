// Some players see shops, packs and team choice in a second, plainer look in blue. A remote value says who.
#pragma once

#include <string>
#include <string_view>

// The classic picture, or its counterpart in the modern folder for those players.
std::string lookPicture(std::string_view classic, std::string_view modern);
