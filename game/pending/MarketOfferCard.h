// The store's offers among the dragons of the market, not built yet.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Node.h"

class InAppUnit;

class MarketOfferCard {
public:
    static std::vector<InAppUnit*> loadSelectedInApp() { return {}; }  // up to seven, each with a dragon
    // As large as a ShopCard and placed by its middle. It takes its own tap; `source` is the offerSourceTag.
    static engine::Node* create(InAppUnit& /*unit*/, const std::string& /*source*/) {
        return engine::Node::create();
    }
};
