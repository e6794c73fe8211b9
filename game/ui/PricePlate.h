// The button-like plate with icon and amount on which cards and windows show a price: green for gems, golden for all
// else. Only a picture; the card or button that it stands on takes the tap.
#pragma once

#include <string>
#include <string_view>

#include "game/EngineNames.h"

namespace engine {
class Node;
class Sprite;
}  // namespace engine

// A pair "1,500". What is no pair, or costs nothing, shows the text instead.
Sprite* makePricePlate(std::string_view price, std::string_view whenFree);

std::string pricePlatePicture(std::string_view price);
// Icon and amount ("lblPrice") in the middle of any plate or button, in place of those written before.
void writePrice(Node& plate, std::string_view price, std::string_view whenFree, float textSize = 30);
