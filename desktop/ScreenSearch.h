// Finds texts and nodes of the running scene that a player can see: visible, inside their list, and not
// covered by another window.
//
// A pattern must match a whole text, in English or as shown; "*" matches any characters. Nodes can also be
// found by name or class. If several nodes match, choose one:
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

// Whether a matching text is visible anywhere, or on a certain node.
bool shows(std::string_view pattern);
bool shows(std::string_view nodePattern, std::string_view textPattern);
// All visible texts, in drawing order.
std::vector<std::string> texts();
// All visible texts with their font size in window points, one per line: 30 "Gems".
std::string textSizes();

// Returns the topmost matching node, preferably one that a tap would reach. Null when none is visible.
const engine::Node* find(std::string_view nodePattern);
// Returns the point where the node can be tapped, in world coordinates. Empty when it isn't visible.
std::optional<engine::Vec2> placeOf(std::string_view nodePattern);

// Scrolls the list that contains a matching node, or the island, until the node is visible. False when there
// is no such node.
bool scrollTo(std::string_view nodePattern);

// Lists everything on screen, one node per line, indented like the tree: class, name, text, position relative
// to the window's top left, size, and whether a tap in the node's middle reaches it. Keep this format,
// because programs parse it.
std::string tree();
std::string className(const engine::Node& node);

}  // namespace ScreenSearch
