// Store offers shown among the dragons of the market. A tap only opens the unit's details.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Node.h"

class InAppUnit;

class MarketOfferCard {
public:
    // Chooses seven at random: first a timed offer or this run's one-time offer, then packs and chests. Fewer
    // if the catalogue is damaged.
    static std::vector<InAppUnit*> loadSelectedInApp();
    // As large as a ShopCard and anchored at its centre. `source` is the offerSourceTag.
    static engine::Node* create(InAppUnit& unit, const std::string& source);
};
