// The leaderboard of the fight challenges. No server keeps rankings, so it only says that there are none.
#pragma once

#include "game/ui/PopUpWindow.h"

class Challenge9LeaderBoard : public PopUpWindow {
public:
    static Challenge9LeaderBoard* create() { return make<Challenge9LeaderBoard>(); }
    bool init() override;
};
