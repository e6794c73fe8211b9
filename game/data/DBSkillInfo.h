// A fight skill.
#pragma once

#include "game/data/Row.h"

class DBSkillInfo : public DesignRow<DBSkillInfo> {
public:
    // Stands in where a dragon has no skill of its own.
    static constexpr int defaultSkill = 8001;

    TABLE(skills, integer(skillid), text(skill_name), integer(type),
          integer(
              unlock_level),  // in the skills of a fighter: the fighter's level of the skill, 0 not open yet
          text(prices), text(attacks),
          text(c1),  // "1" mirrors the effect
          text(c2),  // "x,height" of the effect in percent
          text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    void setDefaultValue() { *this = {}; }

    // The skills of a dragon kind, and those of a fighter with their levels.
    static std::vector<DBSkillInfo> skillsForProduct(int productId);
    static std::vector<DBSkillInfo> unlockedSkillsOfFighter(int myFighterId);
    static int skillLevelOfProduct(int myFighterId, int skillId);  // 0 when the fighter lacks it
};
