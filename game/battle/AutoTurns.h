// The rules of a fight that runs by itself, turn after turn: who is next, whom it hits and how hard. It knows no screen;
// a scene asks for the next attack, shows it, and has it resolved when the blow lands.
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

// What an attack did to one fighter.
struct Blow {
    Fighter* fighter;
    int amount;
    int healthBefore;
    bool heals;
    double elementFactor;
};

bool isAnyAlive(const Team& team);
// One hit, taken off the target's health at once.
Blow strike(const Fighter& attacker, Fighter& target, int skillId = 0, float multiplier = 1);

class AutoTurns {
public:
    // The fighters must outlive it.
    AutoTurns(Team ownedTeam, Team opponentTeam, bool withSkills);

    // None when one side has fallen.
    std::optional<Attack> nextAttack();
    // The targets' blows, then the heals. Charges the skills.
    std::vector<Blow> resolve(const Attack& attack) const;
    bool isWon() const { return isAnyAlive(owned) && !isAnyAlive(opponents); }

    static SkillType findSkillTypeForFighter(const Fighter& fighter);
    // By chance, mostly one of the front row; null when none lives.
    static Fighter* chooseTarget(const Team& team);

private:
    void insertInAllFighterList(Fighter* fighter);
    void planSkill(Attack& attack) const;

    Team owned, opponents;
    Team turnList;  // the fastest first
    bool hasSkills;
    int turnIndex = -1, turnsTaken = 0;
};
