// The cards of the profile that tell what a VIP level, or a day of VIP, brings. `tapped` is for a card that can still be
// reached or bought.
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
