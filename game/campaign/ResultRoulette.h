// The wheel above the button that doubles the reward. Its arrow is only decoration: the video always pays
// twice. The button shows the doubled amounts, and the screen hides the wheel at the claim.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class FightWinLoose;

class ResultRoulette : public Node {
public:
    static ResultRoulette* create(const FightWinLoose& screen) { return make<ResultRoulette>(screen); }
    bool init(const FightWinLoose& screen);
};
