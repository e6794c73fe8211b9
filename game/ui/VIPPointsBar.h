// The player's VIP points on the way to the next VIP level, which stands on the badge. Looks like a resource bar.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class VIPPointsBar : public Node {
public:
    static VIPPointsBar* create() { return make<VIPPointsBar>(); }
    bool init() override;
};
