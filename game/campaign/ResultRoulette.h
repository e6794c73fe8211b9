// The wheel above the result screen's button that doubles the reward. Its arrow only swings: the video always pays twice.
// The button shows the doubled amounts by itself, and the screen hides the wheel with the claim.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class FightWinLoose;

class ResultRoulette : public Node {
public:
    static ResultRoulette* create(const FightWinLoose& screen) { return make<ResultRoulette>(screen); }
    bool init(const FightWinLoose& screen);
};
