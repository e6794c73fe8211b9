// What the cards of all selling panels show of a unit. Each part stands around its place, and is left out where the unit
// has nothing to show.
#pragma once

#include "game/ui/DesignCanvas.h"

class InAppUnit;

namespace OfferParts {

void addPricePlate(DesignCanvas& card, const InAppUnit& unit, Vec2 at);  // with the old price struck through
void addOfferBadge(DesignCanvas& card, const InAppUnit& unit, Vec2 at);  // "20% OFF" or "20% Bonus"
void addFirstPurchaseBadge(DesignCanvas& card, const InAppUnit& unit, Vec2 at);
void addEvolutionBanner(DesignCanvas& card, const InAppUnit& unit, Vec2 at);
void addRewardChips(DesignCanvas& card, const InAppUnit& unit, Vec2 firstIcon);  // in a column downwards
void addDragonStars(DesignCanvas& card, int productId, Vec2 at);

}  // namespace OfferParts
