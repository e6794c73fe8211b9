// The button-like plate with icon and amount on which cards and windows show a price: green for gems, golden for all
// else. Only a picture; the card or button that it stands on takes the tap.
#pragma once

#include <string>
#include <string_view>

#include "game/EngineNames.h"
#include "game/data/ResourceList.h"

namespace engine {
class Node;
class Sprite;
}  // namespace engine

// A pair "1,500". What is no pair, or costs nothing, shows the text instead.
Sprite* makePricePlate(const ResourceList& price, std::string_view whenFree);

std::string pricePlatePicture(const ResourceList& price);
// Icon and amount ("lblPrice") in the middle of any plate or button, in place of those written before.
void writePrice(Node& plate, const ResourceList& price, std::string_view whenFree, float textSize = 30);
