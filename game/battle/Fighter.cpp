#include "game/battle/Fighter.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/app/Texts.h"
#include "game/data/ProductData.h"

namespace {

constexpr int skillUnlockLevels[] = {1, 11, 31};
constexpr int startEnergy = 4, chargeForAttack = 50, chargeForWound = 30;

std::vector<DBSkillInfo> skillsOf(const ProductData& dragon, int level) {
    std::vector<DBSkillInfo> skills;
    if (dragon.fighterInfo.skills == "0") return skills;
    int position = 0;
    for (const std::string& entry : componentsSeparatedByString(dragon.myFighter.skills, ",")) {
        const int unlockLevel = Fighter::getSkillUnlockLevel(position++);
        const auto idAndValue = componentsSeparatedByString(entry, "-");
        if (idAndValue.size() != 2) continue;
        const int id = engine::toInt(idAndValue[0]);
        DBSkillInfo skill = DBSkillInfo::create(id == 0 ? DBSkillInfo::defaultSkill : id);
        skill.unlock_level = level >= unlockLevel ? unlockLevel : engine::toInt(idAndValue[1]);
        if (skill.skillid != 0) skills.push_back(std::move(skill));
    }
    return skills;
}

}  // namespace

Fighter::Fighter(std::shared_ptr<ProductData> dragon, bool owned)
    : productData(std::move(dragon)),
      isOwned(owned),
      attributes(FighterAttributes::create(productData)),
      level(owned ? productData->myProduct.my_level : productData->myFighter.fighter_level),
      health(attributes.maxHealth),
      maxHealth(attributes.maxHealth),
      skills(skillsOf(*productData, level)) {
    productData->myFighter.energy = startEnergy;
}

int Fighter::getSkillUnlockLevel(int position) {
    return position >= 0 && position < std::ssize(skillUnlockLevels) ? skillUnlockLevels[position] : 0;
}

int Fighter::element() const {
    return productData->productInfo.element;
}

int Fighter::rarity() const {
    return productData->productInfo.rarity;
}

FightAttributes Fighter::against(const Fighter& other) const {
    return isOwned ? FightAttributes::create(attributes, other.attributes)
                   : FightAttributes::create(other.attributes, attributes);
}

void Fighter::loseHealth(int damage) {
    health = std::max(health - damage, 0);
}

void Fighter::gainHealth(int amount) {
    health = std::min(health + amount, maxHealth);
}

void Fighter::updateSkill(bool ownAttack) {
    if (!ownAttack)
        skillCharge += chargeForWound;
    else
        skillCharge = skillCharge >= fullCharge ? 0 : skillCharge + chargeForAttack;
    normalHit = skillCharge < fullCharge;
}
