// A resource as screens show it: an icon with an amount, in lists of rewards and prices, and the framed bars of what the
// player has. Callers find the parts again by their names.
#pragma once

#include <string>
#include <string_view>

#include "game/EngineNames.h"

namespace engine {
class Node;
}

struct ResourceChip {
    // "imgResource", "lblResource" and a hidden plate "imgResourceAmountback". `fullSize` leaves the device scale out.
    // Number 5 stands for the battle pass.
    static Node* loadResourceData(int resourceId, int amount, bool fullSize);

    // A frame "btnResource" that may get a callback, "imgResource" and "lblResourceAmount". Without an amount, what the
    // player has now.
    static Node* loadResourceScorBar(int resourceId);
    static Node* loadResourceScorBar(int resourceId, int amount);
    // The form of the strip above the island.
    static Node* loadResourceScorBarHud(int resourceId);
    static Node* loadResourceScorBarHud(int resourceId, int amount);
    static void setHudAmount(Node& bar, int resourceId, int amount);

    // "Images/ResourceBar/coins.png"; `ending` may name another form of it. Coins stand in for a missing picture.
    static std::string pictureOf(int resourceId, std::string_view ending = ".png");
};
