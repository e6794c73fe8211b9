// Finds on the running scene what a player would see there.
#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"

namespace ScreenSearch {

// Whether a visible text contains it.
bool shows(std::string_view text);

// The middle of the frontmost visible node of that name or text, preferably one that a tap there would reach. None when
// all of them are covered.
std::optional<engine::Vec2> placeOf(std::string_view nameOrText);

// All that is on screen, a line each, indented like the tree: class, name, text, place and size from the window's top
// left, and whether a tap in its middle reaches it.
std::string tree();

}  // namespace ScreenSearch
