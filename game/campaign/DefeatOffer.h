// What the result screen offers after a defeat: ways to a stronger team.
#pragma once

#include "engine/core/Geometry.h"

class FightWinLoose;

struct DefeatOffer {
    // The cards on the band in the middle: raising a dragon, getting a new one, and a pack or chest of the store.
    static void loadPackChestOffer(FightWinLoose& screen);
    // The picture of the selected fight challenge, which leads to its summon panel.
    static void loadChallengeButton(FightWinLoose& screen, engine::Vec2 place);
};
