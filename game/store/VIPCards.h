// The profile's cards with the benefits of each VIP level and of a day of VIP. `tapped` is only called for
// levels above the player's own, and for the day of VIP while it is for sale.
#pragma once

#include <functional>

#include "game/EngineNames.h"

namespace engine {
class Node;
}
class DBVIPInfo;

namespace VIPCards {

Node* makeLevelCard(const DBVIPInfo& level, int index, std::function<void()> tapped);
Node* makeOfferCard(std::function<void()> tapped, std::function<void()> timeIsOver);

}  // namespace VIPCards
