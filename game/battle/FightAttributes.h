// Two fighters that meet, and the one rule for the damage of a hit between them. Battles that the player fights turn by
// turn have a rule with chance and skills; all others a fixed one from attack and element.
#pragma once

#include "game/data/FighterAttributes.h"

class FightAttributes {
public:
    enum Side { ownedSide = 1, opponentSide = 2 };

    static FightAttributes create(const FighterAttributes& owned, const FighterAttributes& opponent) {
        return {owned, opponent};
    }

    // `side` attacks; skill 0 is a plain hit.
    int hpMinusForFight(int side, int skillId) const;
    // Times `scale`, unless it is the full hit.
    int hpMinusForFight(int side, int skillId, bool full, float scale) const;
    // Above 1 where the attacker's element is strong against the other, below where it is weak.
    double elementFactor(int side) const;

    FighterAttributes first, second;
};
