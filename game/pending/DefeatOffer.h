// What the result screen offers after a defeat. Not built yet.
#pragma once

#include "engine/core/Geometry.h"

class FightWinLoose;

struct DefeatOffer {
    // The cards on the band in the middle; two of them press ResultButton::levelUp and ::summon.
    static void loadPackChestOffer(FightWinLoose&) {}
    // The picture of the selected fight challenge, which leads to its summon panel.
    static void loadChallengeButton(FightWinLoose&, engine::Vec2 /*place*/) {}
};
