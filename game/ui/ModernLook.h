// An alternative blue design of shops, packs and team choice, for players chosen by a remote value.
#pragma once

#include <string>
#include <string_view>

// The classic picture or, for those players, its counterpart in the modern folder.
std::string pictureForDesign(std::string_view classic, std::string_view modern);
