// The wheel above the result screen's button that doubles the reward. Not built yet.
#pragma once

#include "engine/scene/Node.h"

class FightWinLoose;

// The button shows the doubled amounts by itself, and the screen hides the wheel with the claim.
class ResultRoulette : public engine::Node {
public:
    static ResultRoulette* create(FightWinLoose&) { return nullptr; }
};
