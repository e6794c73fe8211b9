// A dragon in a fight as the rules need it: strength, health, skills and the charge of its skill. Independent
// of the display; FighterObjects adds the body and the bars.
#pragma once

#include <memory>
#include <vector>

#include "game/battle/FightAttributes.h"
#include "game/data/DBSkillInfo.h"

class Fighter {
public:
    static constexpr int fullCharge = 100;
    static constexpr int healthDisplayFactor = 10;  // health is displayed multiplied by this

    Fighter(std::shared_ptr<ProductData> dragon, bool owned);
    virtual ~Fighter() = default;

    // The level that unlocks the skill at this position of the list; 0 beyond the third.
    static int getSkillUnlockLevel(int position);

    bool isAlive() const { return health > 0; }
    int side() const { return isOwned ? FightAttributes::ownedSide : FightAttributes::opponentSide; }
    int element() const;
    int rarity() const;
    FightAttributes against(const Fighter& other) const;

    // Both keep `health` between 0 and `maxHealth`.
    void loseHealth(int damage);
    void gainHealth(int amount);
    // Charges the skill, or resets the charge if the attack has used it. Call it after each attack of this
    // fighter and after each hit on it.
    void updateSkill(bool ownAttack);

    std::shared_ptr<ProductData> productData;
    bool isOwned;
    FighterAttributes attributes;
    int level, health, maxHealth;
    std::vector<DBSkillInfo> skills;  // up to three; locked ones have unlock_level 0
    int skillCharge = fullCharge / 2;
    bool normalHit = true;  // true while the skill isn't charged
};

// The fighters of one side in team order. Defeated ones stay in the list; the first two are the front row.
using Team = std::vector<Fighter*>;
