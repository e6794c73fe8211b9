// The banner that slides in on the HUD for each goal of the pass that was just met, one after another. It takes no
// touches and removes itself after the last.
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
