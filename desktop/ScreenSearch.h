// Finds on the running scene what a player would see there: shown, inside its list, and not under another window.
//
// A pattern is a whole text, in English or as the screen has it; "*" stands for any run of characters. Where a node is
// asked for, its name or class will do as well, and among equals one can choose:
//
//     buy@2               the second in reading order
//     Wisp Dragon>buy     the one in or nearest to "Wisp Dragon" in the tree
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Geometry.h"

namespace engine {
class Node;
}

namespace ScreenSearch {

bool matches(std::string_view text, std::string_view pattern);

// Whether such a text is seen; anywhere, or on a node.
bool shows(std::string_view pattern);
bool shows(std::string_view node, std::string_view pattern);
// All texts that are seen, back to front.
std::vector<std::string> texts();
// The same with how high the letters are drawn, in points of the window: a line such as 30 "Gems" for each.
std::string textSizes();

// Of several the frontmost, preferably one that a tap would reach. Null when none is seen.
const engine::Node* find(std::string_view node);
// Where to tap it, in world points.
std::optional<engine::Vec2> placeOf(std::string_view node);

// Moves the list that has such a node, or the island, until it stands in view. False when none has.
bool scrollTo(std::string_view node);

// All that is on screen, a line each, indented like the tree: class, name, text, place and size from the window's top
// left, and whether a tap in its middle reaches it. Programs read these lines.
std::string tree();
std::string className(const engine::Node& node);

}  // namespace ScreenSearch
