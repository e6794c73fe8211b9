// The store's offers among the dragons of the market. A tap opens the unit's details; nothing is bought here.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Node.h"

class InAppUnit;

class MarketOfferCard {
public:
    // Seven, by chance: first a timed offer or the offer of this run, then any packs and chests. Fewer from a damaged
    // catalogue.
    static std::vector<InAppUnit*> loadSelectedInApp();
    // As large as a ShopCard and placed by its middle. `source` is the offerSourceTag.
    static engine::Node* create(InAppUnit& unit, const std::string& source);
};
