// The rules for targets and damage in fights, without a screen.
#include <algorithm>
#include <map>

#include "game/battle/RunningBattle.h"
#include "game/data/DBProductInfo.h"
#include "game/data/Elements.h"
#include "game/ui/VIPStatus.h"
#include "tests/battle/Arena.h"

namespace {

constexpr int ripple = 2801, ember = 2802, blaze = 3003, pebble = 2821;
constexpr int kindOfRarity[] = {0, 3008, 2888, blaze, 2809, ember};

class Rules : public Arena {
protected:
    Team teamOf(int count, bool owned) {
        Team team;
        for (int i = 0; i < count; ++i) team.push_back(addFighter(pebble, 30, owned));
        return team;
    }
};

TEST_F(Rules, FixedDamageFollowsAttackElementAndBattle) {
    const struct {
        int attacker, target, attack, battle, damage;
    } cases[] = {{ember, pebble, 100, 5, 200},
                 {ember, pebble, 100, 6, 300},
                 {ripple, ember, 57, 12, 205},
                 {ember, ripple, 5, 1, 10}};
    for (const auto& each : cases)
        for (const bool owned : {true, false}) {
            game().battleId = each.battle;
            Fighter *attacker = addFighter(each.attacker, 1, owned),
                    *target = addFighter(each.target, 1, !owned);
            attacker->attributes.attack = each.attack;
            EXPECT_EQ(strike(*attacker, *target).amount, each.damage) << each.attack;
            EXPECT_EQ(strike(*attacker, *target, 0, 0.5f).amount, each.damage / 2);
        }
}

TEST_F(Rules, TheManualFightHasChanceAndSkillsAndSurvivesExtremes) {
    setRemote("fightDragonType2", "2");
    Fighter *attacker = addFighter(blaze, 5, true), *target = addFighter(pebble, 1, false);
    attacker->attributes.attack = 100;
    target->attributes.defence = 70;
    target->attributes.maxHealth = 160;
    const auto damage = [&](int skill) { return attacker->against(*target).hpMinusForFight(1, skill); };
    std::map<int, int> seen;
    for (int i = 0; i < 600; ++i)
        ++seen[damage(i % 2 ? 0 : 4711)];  // the attacker lacks skill 4711 and hits without one
    EXPECT_EQ(seen.size(), 31u);
    EXPECT_EQ(seen.begin()->first, 78);
    EXPECT_EQ(damage(attacker->skills[0].skillid), 109);
    EXPECT_GT(damage(attacker->skills[2].skillid), damage(attacker->skills[1].skillid));

    attacker->attributes.attack = 1;
    EXPECT_EQ(damage(0), 5);
    EXPECT_EQ(damage(attacker->skills[0].skillid), 20);
    attacker->attributes.attack = target->attributes.maxHealth = 60'000;
    EXPECT_GT(damage(0), 10'000'000);
    target->attributes.defence = 0;
    EXPECT_GT(damage(0), 10'000'000);
}

TEST_F(Rules, TheFastestGoFirstAndOpponentsAmongEquals) {
    const Team owned = teamOf(3, true), opponents = teamOf(2, false);
    owned[0]->attributes.speed += 1;
    owned[1]->health = 0;
    AutoTurns turns(owned, opponents, false);
    for (const Fighter* next : {owned[0], opponents[1], opponents[0], owned[2], owned[0]})
        EXPECT_EQ(turns.nextAttack()->attacker, next);
}

TEST_F(Rules, MostAttacksTargetTheFrontRow) {
    const Team team = teamOf(4, false);
    team[0]->health = 0;
    std::map<const Fighter*, int> hits;
    for (int i = 0; i < 9000; ++i) ++hits[AutoTurns::chooseTarget(team)];
    EXPECT_EQ(hits[team[0]], 0);
    EXPECT_NEAR(hits[team[1]], 8000, 150);
    EXPECT_NEAR(hits[team[3]], 500, 100);
}

TEST_F(Rules, ASkillFollowsTheRarity) {
    game().battleId = 20;
    const struct {
        int rarity;
        std::vector<int> fallen, targets;
        float multiplier;
        size_t healed;
    } cases[] = {
        {1, {0, 1, 2, 3}, {4}, 1, 3},    {2, {3}, {2, 4}, 0.75f, 0},  {2, {2, 3, 4}, {0, 1}, 0.75f, 0},
        {3, {0, 1, 2, 3}, {4}, 1.5f, 0}, {4, {}, {0, 1}, 1, 0},       {4, {0, 1}, {2, 3}, 1, 0},
        {5, {0, 1, 2, 3}, {4}, 1, 1},    {9, {0, 1, 2, 3}, {4}, 1, 0}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.rarity);
        Team owned = teamOf(4, true), expected;
        const Team opponents = teamOf(5, false);
        Fighter* attacker = owned.emplace_back(addFighter(kindOfRarity[std::min(each.rarity, 5)], 60, true));
        attacker->productData->productInfo.rarity = each.rarity;
        for (Fighter* ally : owned) ally->health = 1;
        owned[0]->health = owned[0]->maxHealth;
        for (const int index : each.fallen) opponents[index]->health = 0;
        for (const int index : each.targets) expected.push_back(opponents[index]);
        attacker->updateSkill(true);

        AutoTurns turns(owned, opponents, true);
        const Attack attack = *turns.nextAttack();
        ASSERT_EQ(attack.attacker, attacker);
        EXPECT_EQ(attack.targets, expected);
        EXPECT_EQ(attack.healed.size(), each.healed);
        EXPECT_EQ(std::ranges::count(attack.healed, owned[0]), 0) << "not hurt";
        EXPECT_EQ(turns.resolve(attack)[0].amount,
                  static_cast<int>(static_cast<float>(attacker->attributes.attack * 3) * each.multiplier));
        EXPECT_EQ(attacker->health, 1 + (each.healed ? attacker->maxHealth * 30 / 100 : 0));
        EXPECT_EQ(attacker->skillCharge, 0);
        EXPECT_EQ(expected[0]->skillCharge, 80);
    }
}

TEST_F(Rules, AFightOfHealersWhoBarelyHurtEachOtherEnds) {
    Fighter *own = addFighter(ember, 50, true), *opponent = addFighter(ember, 50, false);
    own->attributes.attack = opponent->attributes.attack = 1;
    AutoTurns turns({own}, {opponent}, true);
    int count = 0;
    while (const auto attack = turns.nextAttack()) {
        turns.resolve(*attack);
        ASSERT_LT(++count, 5000);
    }
}

TEST_F(Rules, TheRewardDependsOnBattleAndScene) {
    EXPECT_EQ(RunningBattle::removeBucksFromReward("1,5;3,2;7;-1,20,9"), "1,5;-1,20");
    prepare(2001);
    EXPECT_EQ(RunningBattle(FightKind::waves).resourcesRewardAmount(), "1,2400;3,2");
    EXPECT_EQ(RunningBattle(FightKind::withSkills).resourcesRewardAmount(), "1,100");
    setRemote("warEndReward", "1");
    EXPECT_EQ(RunningBattle(FightKind::waves).resourcesRewardAmount(), "1,2400");

    VIPStatus::setVIPPoint(1500);
    EXPECT_EQ(RunningBattle(FightKind::waves).resourcesRewardAmount(), "1,2400");
    EXPECT_EQ(RunningBattle::VIPBonusAmount("2,1000;1,155;3,10"), "2,1150;1,178;3,10");
    prepare(1);
    EXPECT_EQ(RunningBattle(FightKind::manual).resourcesRewardAmount(), "1,345;2,34;-1,20");
}

TEST_F(Rules, ElementsByRankAndLeague) {
    EXPECT_EQ(Elements::elementIdForLevel(1), 5);
    EXPECT_EQ(Elements::elementIdForLevel(7), 3);
    EXPECT_EQ(Elements::elementIdForLevel(40), 12);
    for (const auto& [league, strength] : {std::pair{1, 3.55}, {40, 3.45}, {500, 4.6}}) {
        double sum = 0;
        for (const int kind : Elements::getProductLeagueFinish(league)) {
            const int element = DBProductInfo::create(kind).element;
            sum += Elements::factorForElement(element, std::to_string(element));
        }
        EXPECT_NEAR(sum, strength, 0.051) << league;
    }
}

}  // namespace
