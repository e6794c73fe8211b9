// The market's other tabs and offers, not built yet.
#pragma once

#include "engine/scene/Node.h"

class TodaysOffer : public engine::Node {
public:
    static TodaysOffer* sharedManager() { return nullptr; }
};
