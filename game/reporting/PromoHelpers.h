// Functions shared by the panels that promote our other games.
#pragma once

#include <string>

#include "engine/core/Geometry.h"
#include "game/EngineNames.h"

namespace engine {
class Node;
}
struct CrossPromoUnit;

namespace PromoHelpers {

// Counts the promotion and reports its start; its later stages are reported with the same values.
void reportOpening(const std::string& source, const std::string& placement,
                   const std::string& packageId = "0", int adType = 1);
// Appends "On" or "Off" for the current connection: "MoreGamesOn".
std::string withConnection(const std::string& source);
// "Install Now!" or "Play Now!", in the player's language.
std::string invitation(const std::string& packageId);
// The animated title of a game, clipped to a window centred on the node.
Node* createLogoWindow(const CrossPromoUnit& unit, Size window);

}  // namespace PromoHelpers
