// The player's VIP points on the way to the next level, with a badge for the current level. Looks like a
// resource bar.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class VIPPointsBar : public Node {
public:
    static VIPPointsBar* create() { return make<VIPPointsBar>(); }
    bool init() override;
};
