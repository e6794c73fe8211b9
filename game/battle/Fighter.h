// One dragon in a fight, as the rules see it: its strength, health, skills and the charge of its skill. It knows no
// screen; FighterObjects adds the body and the bars.
#pragma once

#include <memory>
#include <vector>

#include "game/battle/FightAttributes.h"
#include "game/data/DBSkillInfo.h"

class Fighter {
public:
    static constexpr int fullCharge = 100;
    static constexpr int shownHealth = 10;  // the player reads all health ten times as large

    Fighter(std::shared_ptr<ProductData> dragon, bool owned);
    virtual ~Fighter() = default;

    // The level from which the skill at this position of the list is open; 0 beyond the third.
    static int getSkillUnlockLevel(int position);

    bool isAlive() const { return health > 0; }
    int side() const { return isOwned ? FightAttributes::ownedSide : FightAttributes::opponentSide; }
    int element() const;
    int rarity() const;
    FightAttributes meet(const Fighter& other) const;

    // Health stays between 0 and the maximum.
    void loseHealth(int damage);
    void gainHealth(int amount);
    // After its own attack, or after a hit that it took. Using the skill empties the charge.
    void updateSkill(bool ownAttack);

    std::shared_ptr<ProductData> productData;
    bool isOwned;
    FighterAttributes attributes;
    int level, health, maxHealth;
    std::vector<DBSkillInfo> skills;  // none to three; one is locked while its unlock_level is 0
    int skillCharge = fullCharge / 2;
    bool normalHit = true;  // the skill isn't ready
};

// The fighters of one side in team order. The fallen keep their places; the first two are the front row.
using Team = std::vector<Fighter*>;
