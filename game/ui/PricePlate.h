// The button-like plate that shows a price on cards and windows: green for gems, golden for everything else.
// Only a picture: the card or button below it handles taps.
#pragma once

#include <string>
#include <string_view>

#include "game/EngineNames.h"
#include "game/data/ResourceList.h"

namespace engine {
class Node;
class Sprite;
}  // namespace engine

// Creates the plate for a price. For an invalid or empty price it shows `textWhenFree` instead.
Sprite* makePricePlate(const ResourceList& price, std::string_view textWhenFree);

std::string pricePlatePicture(const ResourceList& price);
// Writes the icon and the amount ("lblPrice") into the middle of any plate or button, replacing its old
// price.
void writePrice(Node& plate, const ResourceList& price, std::string_view textWhenFree, float textSize = 30);
