// Store offers shown among the dragons of the market. A tap only opens the unit's details.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Node.h"

class InAppUnit;

class MarketOfferCard {
public:
    // Returns seven random offers: first a timed one or this run's one-time offer, then packs and chests.
    // Returns fewer if the catalogue is damaged.
    static std::vector<InAppUnit*> loadSelectedInApp();
    // The card is as large as a ShopCard and anchored at its centre. `source` names the screen in reports.
    static engine::Node* create(InAppUnit& unit, const std::string& source);
};
