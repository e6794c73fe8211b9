// The rules of automatic turn-based fights: whose turn it is, the target and the damage. Independent of the
// display: a scene gets the next attack, animates it, and calls resolve() when the blow lands.
#pragma once

#include <optional>
#include <vector>

#include "game/battle/Fighter.h"

enum class SkillType { none, strongHit, areaHit, healAndHit, frontHit, hitAndSelfHeal };

struct Attack {
    Fighter* attacker = nullptr;
    SkillType skillType = SkillType::none;
    int skillId = 0;
    Team targets = {}, healed = {};

    bool isSkill() const { return skillType != SkillType::none; }
};

// The effect of an attack on one fighter.
struct Blow {
    Fighter* fighter;
    int amount;  // health points lost, or gained if `heals` is set
    int healthBefore;
    bool heals;
    double elementFactor;
};

bool isAnyAlive(const Team& team);
// A single hit; the damage is applied immediately.
Blow strike(const Fighter& attacker, Fighter& target, int skillId = 0, float multiplier = 1);

class AutoTurns {
public:
    // The fighters must outlive this object.
    AutoTurns(Team ownedTeam, Team opponentTeam, bool withSkills);

    // Empty when one side is defeated.
    std::optional<Attack> nextAttack();
    // Applies the damage, then the healing, and charges the skills if the fight has them.
    std::vector<Blow> resolve(const Attack& attack) const;
    bool isWon() const { return isAnyAlive(owned) && !isAnyAlive(opponents); }

    static SkillType findSkillTypeForFighter(const Fighter& fighter);
    // A random target, usually from the front row; null when none is alive.
    static Fighter* chooseTarget(const Team& team);

private:
    void insertInAllFighterList(Fighter* fighter);
    void planSkill(Attack& attack) const;

    Team owned, opponents;
    Team turnList;  // all fighters, the fastest first
    bool hasSkills;
    int turnIndex = -1, turnsTaken = 0;
};
