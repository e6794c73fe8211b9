#include "game/battle/FightAttributes.h"

#include <algorithm>
#include <cmath>
#include <cstdint>

#include "engine/core/Numbers.h"
#include "engine/core/Random.h"
#include "game/app/GameApplication.h"
#include "game/app/TagManager.h"
#include "game/data/DBElementFactor.h"
#include "game/data/DBSkillInfo.h"
#include "game/data/Elements.h"
#include "game/data/ProductData.h"

namespace {

constexpr int lastGentleBattle = 5, gentleFactor = 2, usualFactor = 3;
constexpr int minFixedDamage = 10, minPlainDamage = 5, minSkillDamage = 20;
constexpr int maxDamage = 100'000'000;            // displayed multiplied by ten, which must not overflow
constexpr unsigned minLuck = 70, luckSteps = 31;  // in percent
constexpr int skillWithoutElement = 2;            // a value of a skill's `type`

int clampDamage(double value, int least) {
    return static_cast<int>(std::clamp<double>(value, least, maxDamage));
}

const DBProductInfo* kindOf(const FighterAttributes& fighter) {
    return fighter.productData ? &fighter.productData->productInfo : nullptr;
}

int elementOf(const FighterAttributes& fighter) {
    return kindOf(fighter) ? kindOf(fighter)->element : 0;
}

double strengthOf(const FighterAttributes& fighter) {
    const int element = elementOf(fighter);
    return Elements::factorForElement(element, std::to_string(element)) *
           Elements::rarityFactorForProduct(kindOf(fighter));
}

int fixedDamage(const FighterAttributes& attacker, double factor, int battleId) {
    const bool isGentle = battleId >= 1 && battleId <= lastGentleBattle;
    return clampDamage(std::floor(factor * attacker.attack * (isGentle ? gentleFactor : usualFactor) + 0.5),
                       minFixedDamage);
}

// The floats are intended, because their precision affects the truncated results.
int randomisedDamage(const FighterAttributes& attacker, const FighterAttributes& defender, double factor,
                     int skillId) {
    const float luck = static_cast<float>(engine::Random::system() % luckSteps + minLuck) / 100;
    const auto ratio = static_cast<float>(strengthOf(attacker) / strengthOf(defender));
    const auto force = static_cast<float>(std::int64_t{attacker.attack} * defender.maxHealth);
    const std::int64_t guard = 3 * std::int64_t{std::max(defender.defence, 1)};
    const int plain = clampDamage(luck * force / static_cast<float>(guard) * ratio, minPlainDamage);
    if (skillId == 0 || !attacker.productData) return plain;

    const ProductData& dragon = *attacker.productData;
    const auto skills = DBSkillInfo::unlockedSkillsOfFighter(dragon.myFighter.my_fighterid);
    const auto skill = std::ranges::find(skills, skillId, &DBSkillInfo::skillid);
    if (skill == skills.end()) return plain;
    const auto elemental = static_cast<float>(dragon.myFighter.getElementalValue(dragon.fighterInfo));
    const auto skillStrength =
        static_cast<float>(engine::toInt(skill->attacks.substr(0, skill->attacks.find(','))));
    const float skillForce =
        std::sqrt(std::sqrt(std::max(elemental / 100 + skillStrength / 100, 0.f))) * force;
    const double elementEffect = skill->type == skillWithoutElement ? 1 : factor;
    return clampDamage(elementEffect * skillForce / static_cast<double>(guard) * ratio, minSkillDamage);
}

}  // namespace

double FightAttributes::elementFactor(int side) const {
    const int ownedElement = elementOf(owned), opponentElement = elementOf(opponent);
    return (side == ownedSide ? DBElementFactor::create(ownedElement, opponentElement)
                              : DBElementFactor::create(opponentElement, ownedElement))
        .factor;
}

int FightAttributes::hpMinusForFight(int side, int skillId) const {
    const FighterAttributes &attacker = side == ownedSide ? owned : opponent,
                            &defender = side == ownedSide ? opponent : owned;
    const GameApplication* application = GameApplication::sharedApplication();
    if (TagManager::getFightDragonType(static_cast<int>(application->battleType)))
        return randomisedDamage(attacker, defender, elementFactor(side), skillId);
    return fixedDamage(attacker, elementFactor(side), application->battleId);
}

int FightAttributes::hpMinusForFight(int side, int skillId, bool full, float scale) const {
    const int damage = hpMinusForFight(side, skillId);
    return full ? damage : static_cast<int>(static_cast<float>(damage) * scale);
}
