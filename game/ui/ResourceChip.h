// Displays of resources: an icon with an amount, for rewards and prices, and the framed bars with the
// player's amount. Callers find the parts by name.
#pragma once

#include <string>
#include <string_view>

#include "game/EngineNames.h"

namespace engine {
class Node;
}

struct ResourceChip {
    // Contains "imgResource", "lblResource" and a hidden plate "imgResourceAmountback". `fullSize` omits the
    // device scale. Resource 5 means the battle pass.
    static Node* loadResourceData(int resourceId, int amount, bool fullSize);

    // A frame "btnResource", to which a callback can be added, with "imgResource" and "lblResourceAmount".
    // Without an amount, shows the player's amount.
    static Node* loadResourceScorBar(int resourceId);
    static Node* loadResourceScorBar(int resourceId, int amount);
    // The same for the bar above the island.
    static Node* loadResourceScorBarHud(int resourceId);
    static Node* loadResourceScorBarHud(int resourceId, int amount);
    static void setHudAmount(Node& bar, int resourceId, int amount);

    // "Images/ResourceBar/coins.png"; `ending` selects a variant. A missing picture is replaced by coins.
    static std::string pictureOf(int resourceId, std::string_view ending = ".png");
};
