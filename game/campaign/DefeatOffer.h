// Offers on the result screen after a defeat: ways to get a stronger team.
#pragma once

#include "engine/core/Geometry.h"

class FightWinLoose;

struct DefeatOffer {
    // Adds cards in the middle: level up a dragon (except in the second campaign), get a new one, and, while
    // the store is open, a pack or chest.
    static void loadPackChestOffer(FightWinLoose& screen);
    // A picture of the selected fight challenge that opens its summon panel.
    static void loadChallengeButton(FightWinLoose& screen, engine::Vec2 place);
};
