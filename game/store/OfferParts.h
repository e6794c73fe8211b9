// What the cards of all selling panels show of a unit. Each part stands around its place, and is left out where the unit
// has nothing to show.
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
// The badge of the VIP level that its gems lead to, and beside it the words that say so.
void addVIPGoal(DesignCanvas& card, const InAppUnit& unit, PicturePlace badge, const TextPlace& words);

// The unit's dragon in the landscape and the lights of its element; the treasury for a unit without one.
struct Stage {
    Rect area;              // all is cut off beyond it
    Vec2 foot;              // of the dragon
    float dragonScale = 0;  // 0: the scenery alone
    int sequence = 1;
    std::string backdrop{};  // instead of the element's
};
void addStage(DesignCanvas& card, const InAppUnit& unit, const Stage& stage);

// What buying it now grants, as (resource, amount): without empty amounts, and twice where the first purchase doubles it.
std::vector<std::pair<int, int>> rewardsOf(const InAppUnit& unit, bool doublesFirstGems = true);
std::string heapPicture(int resource);
std::string nameInCapitals(int resource);                               // "GEMS"
std::string amountInCapitals(int resource, const std::string& amount);  // "280 GEMS"
void report(const std::string& event, const InAppUnit& unit);

}  // namespace OfferParts
