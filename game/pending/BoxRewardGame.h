// The three chests that some result screens show in place of the reward. Not built yet.
#pragma once

#include "engine/scene/Node.h"

class FightWinLoose;

// Its prize is paid with UnclaimedReward::waive among the writes; then it shows the screen's panelMenu again.
class BoxRewardGame : public engine::Node {
public:
    // Asked once for a victory, before that raises the player's level.
    static bool isOffered(const FightWinLoose&) { return false; }
    static BoxRewardGame* create(FightWinLoose&) { return engine::make<BoxRewardGame>(); }
};
