// Calculates the damage of a hit between two fighters. Manual fights use chance and skills, all others a
// fixed formula of attack and element.
#pragma once

#include "game/data/FighterAttributes.h"

class FightAttributes {
public:
    enum Side { ownedSide = 1, opponentSide = 2 };

    static FightAttributes create(const FighterAttributes& owned, const FighterAttributes& opponent) {
        return {owned, opponent};
    }

    // Returns the damage. `side` is the attacker's side; skill 0 is a plain hit.
    int hpMinusForFight(int side, int skillId) const;
    // The same, multiplied by `scale` unless `full` is set.
    int hpMinusForFight(int side, int skillId, bool full, float scale) const;
    // Above 1 if the element of the attacking side is strong against the other one, below 1 if it is weak.
    double elementFactor(int side) const;

    FighterAttributes owned, opponent;
};
