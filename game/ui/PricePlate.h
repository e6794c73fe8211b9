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

// For a price such as "1,500". Invalid and empty prices show the text instead.
Sprite* makePricePlate(const ResourceList& price, std::string_view freeText);

std::string pricePlatePicture(const ResourceList& price);
// Writes icon and amount ("lblPrice") into the middle of any plate or button, replacing earlier ones.
void writePrice(Node& plate, const ResourceList& price, std::string_view freeText, float textSize = 30);
