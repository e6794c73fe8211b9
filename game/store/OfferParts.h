// Parts of the cards on all selling panels. Each part is centred at its position, and omitted if the unit has
// nothing to show.
#pragma once

#include <utility>
#include <vector>

#include "game/ui/DesignCanvas.h"

class InAppUnit;

namespace OfferParts {

void addPricePlate(DesignCanvas& card, const InAppUnit& unit, Vec2 at);  // with the old price struck through
void addOfferBadge(DesignCanvas& card, const InAppUnit& unit, Vec2 at);  // "20% OFF" or "20% Bonus"
void addFirstPurchaseBadge(DesignCanvas& card, const InAppUnit& unit, Vec2 at);
void addEvolutionBanner(DesignCanvas& card, const InAppUnit& unit, Vec2 at);
void addName(DesignCanvas& card, const InAppUnit& unit, Vec2 at);  // on a dark strip
void addRewardRow(DesignCanvas& card, const InAppUnit& unit, Vec2 at, float width);
void addDragonStars(DesignCanvas& card, int productId, Vec2 at);
void addSparks(Sprite& picture, InAppUnit& unit);                       // over the picture of a pack or chest
void addBestBadge(DesignCanvas& card, const InAppUnit& unit, Vec2 at);  // "best value" or "best seller"
// The badge of the VIP level that the purchase would reach, with a text beside it.
void addVIPGoal(DesignCanvas& card, const InAppUnit& unit, PicturePlace badge, const TextPlace& words);

// The unit's dragon in its element's landscape; a treasury for units without a dragon.
struct Stage {
    Rect area;               // everything is clipped to it
    Vec2 foot;               // position of the dragon's feet
    float dragonScale = 0;   // 0: no dragon
    int sequence = 1;        // number of the dragon's animation
    std::string backdrop{};  // replaces the element's landscape
};
void addStage(DesignCanvas& card, const InAppUnit& unit, const Stage& stage);

// The resources that a purchase would grant now, as (resource, amount), without zero amounts. With
// `allowsDoubling`, the gems of a first purchase are doubled.
std::vector<std::pair<int, int>> rewardsOf(const InAppUnit& unit, bool allowsDoubling = true);
std::string heapPicture(int resource);
std::string nameInCapitals(int resource);                               // "GEMS"
std::string amountInCapitals(int resource, const std::string& amount);  // "280 GEMS"
void report(const std::string& event, const InAppUnit& unit);

}  // namespace OfferParts
