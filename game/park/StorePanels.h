// The panels that open by number. The numbers are those of all callers, and of scripts.
#pragma once

#include <functional>
#include <string_view>
#include <vector>

namespace engine {
class Node;
}

struct PanelEntry {
    int number;
    std::string_view name;                  // for logs, and for the notice of panels that are not built yet
    int z;                                  // above panels of a smaller one
    std::function<engine::Node*()> create;  // empty until it is built
};

// Null for a number that means nothing.
const PanelEntry* findPanel(int number);
// All of them, for tests that open each.
const std::vector<PanelEntry>& allPanels();
