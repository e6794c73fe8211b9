#include "game/battle/AutoTurns.h"

#include <algorithm>
#include <numeric>

#include "engine/core/Random.h"

namespace {

constexpr size_t frontRowSize = 2, maxHealed = 3;
constexpr unsigned frontWeight = 80, backWeight = 5;  // frontWeight is divided among the living front row
constexpr SkillType skillOfRarity[] = {SkillType::healAndHit, SkillType::areaHit, SkillType::strongHit,
                                       SkillType::frontHit, SkillType::hitAndSelfHeal};
constexpr float strongMultiplier = 1.5f, areaMultiplier = 0.75f;
constexpr int ownedHealPercent = 30, opponentHealPercent = 20;
constexpr unsigned skillSlots = 4, firstSkill = 8000, skillCount = 10;
// Nobody is healed after this turn, because two teams of healers could otherwise fight forever. Normal
// fights are much shorter.
constexpr int lastHealingTurn = 600;

Team living(const Team& team, size_t from, size_t to) {
    Team found;
    for (size_t i = from; i < std::min(to, team.size()); ++i)
        if (team[i]->isAlive()) found.push_back(team[i]);
    return found;
}

// Returns the id of one of the fighter's skills, or any id if the chosen slot is empty.
int randomSkillId(const Fighter& fighter) {
    const unsigned slot = engine::Random::system() % skillSlots, roll = engine::Random::system();
    return slot < fighter.skills.size() ? fighter.skills[slot].skillid
                                        : static_cast<int>(firstSkill + roll % skillCount);
}

float multiplierOf(SkillType type) {
    return type == SkillType::strongHit ? strongMultiplier : type == SkillType::areaHit ? areaMultiplier : 1;
}

}  // namespace

bool isAnyAlive(const Team& team) {
    return std::ranges::any_of(team, &Fighter::isAlive);
}

Blow strike(const Fighter& attacker, Fighter& target, int skillId, float multiplier) {
    const FightAttributes pair = attacker.against(target);
    const Blow blow{&target, pair.hpMinusForFight(attacker.side(), skillId, multiplier == 1, multiplier),
                    target.health, false, pair.elementFactor(attacker.side())};
    target.loseHealth(blow.amount);
    return blow;
}

AutoTurns::AutoTurns(Team ownedTeam, Team opponentTeam, bool withSkills)
    : owned(std::move(ownedTeam)), opponents(std::move(opponentTeam)), hasSkills(withSkills) {
    for (Fighter* fighter : owned) insertInAllFighterList(fighter);
    for (Fighter* fighter : opponents) insertInAllFighterList(fighter);
}

// Among equally fast fighters the last one added comes first, so opponents act before the player's dragons.
void AutoTurns::insertInAllFighterList(Fighter* fighter) {
    const auto notFaster = [&](const Fighter* each) {
        return each->attributes.speed <= fighter->attributes.speed;
    };
    turnList.insert(std::ranges::find_if(turnList, notFaster), fighter);
}

SkillType AutoTurns::findSkillTypeForFighter(const Fighter& fighter) {
    const int rarity = fighter.rarity();
    return rarity >= 1 && rarity <= std::ssize(skillOfRarity) ? skillOfRarity[rarity - 1] : SkillType::none;
}

Fighter* AutoTurns::chooseTarget(const Team& team) {
    const auto inFront = static_cast<unsigned>(living(team, 0, frontRowSize).size());
    std::vector<unsigned> weights;
    for (size_t i = 0; i < team.size(); ++i)
        weights.push_back(!team[i]->isAlive() ? 0 : i < frontRowSize ? frontWeight / inFront : backWeight);
    const unsigned sum = std::accumulate(weights.begin(), weights.end(), 0u);
    if (sum == 0) return nullptr;
    size_t index = 0;
    for (unsigned roll = engine::Random::system() % sum; roll >= weights[index]; ++index)
        roll -= weights[index];
    return team[index];
}

std::optional<Attack> AutoTurns::nextAttack() {
    if (!isAnyAlive(owned) || !isAnyAlive(opponents)) return std::nullopt;
    do turnIndex = (turnIndex + 1) % static_cast<int>(turnList.size());
    while (!turnList[turnIndex]->isAlive());
    ++turnsTaken;

    Attack attack{.attacker = turnList[turnIndex]};
    if (hasSkills) attack.skillId = randomSkillId(*attack.attacker);
    if (hasSkills && !attack.attacker->normalHit) planSkill(attack);
    if (attack.targets.empty()) attack.targets = {chooseTarget(attack.attacker->isOwned ? opponents : owned)};
    return attack;
}

// Leaves `targets` empty for skills with a single target, which the caller then chooses.
void AutoTurns::planSkill(Attack& attack) const {
    const Team &friends = attack.attacker->isOwned ? owned : opponents,
               &others = attack.attacker->isOwned ? opponents : owned;
    const Team front = living(others, 0, frontRowSize), back = living(others, frontRowSize, others.size());
    attack.skillType = findSkillTypeForFighter(*attack.attacker);
    switch (attack.skillType) {
        case SkillType::areaHit:
            attack.targets = back.empty() ? front : back;
            break;
        case SkillType::frontHit:
            attack.targets = front.empty() ? back : front;
            attack.targets.resize(std::min(attack.targets.size(), frontRowSize));
            break;
        case SkillType::healAndHit:
            attack.healed = {attack.attacker};
            for (Fighter* ally : friends)
                if (ally != attack.attacker && ally->isAlive() && ally->health < ally->maxHealth &&
                    attack.healed.size() < maxHealed)
                    attack.healed.push_back(ally);
            break;
        case SkillType::hitAndSelfHeal:
            attack.healed = {attack.attacker};
            break;
        case SkillType::strongHit:
        case SkillType::none:
            break;
    }
    if (turnsTaken > lastHealingTurn) attack.healed.clear();
}

std::vector<Blow> AutoTurns::resolve(const Attack& attack) const {
    std::vector<Blow> blows;
    for (Fighter* target : attack.targets)
        blows.push_back(strike(*attack.attacker, *target, attack.skillId, multiplierOf(attack.skillType)));
    for (Fighter* ally : attack.healed) {
        const int amount = ally->maxHealth * (ally->isOwned ? ownedHealPercent : opponentHealPercent) / 100;
        blows.push_back({ally, amount, ally->health, true, 1});
        ally->gainHealth(amount);
    }
    if (hasSkills) {
        attack.attacker->updateSkill(true);
        for (Fighter* target : attack.targets) target->updateSkill(false);
    }
    return blows;
}
