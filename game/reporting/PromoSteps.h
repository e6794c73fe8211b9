// Small steps that the panels which promote our other games share.
#pragma once

#include <string>

#include "engine/core/Geometry.h"
#include "game/EngineNames.h"

namespace engine {
class Node;
}
struct CrossPromoUnit;

namespace PromoSteps {

// Counts the promotion and tells the server that it has begun; its later stages are reported with the same values.
void reportOpening(const std::string& source, const std::string& placement,
                   const std::string& packageId = "0", int adType = 1);
// "MoreGamesOn" or "MoreGamesOff", as the device answers now.
std::string withConnection(const std::string& source);
// "Install Now!" or "Play Now!", in the player's language.
std::string invitation(const std::string& packageId);
// The moving title of a game, cut to a window around the node's place.
Node* createLogoWindow(const CrossPromoUnit& unit, Size window);

}  // namespace PromoSteps
