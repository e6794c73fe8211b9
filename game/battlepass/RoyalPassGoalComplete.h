// A banner on the HUD for each completed goal of the pass, one after another. It ignores touches and removes
// itself after the last one.
#pragma once

#include <deque>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/battlepass/RoyalPassSeason.h"

class RoyalPassGoalComplete : public Node {
public:
    static void announce(const RoyalPassGoalData& goal);

private:
    void showNext();

    std::deque<RoyalPassGoalData> completedGoals;  // not shown yet
};
