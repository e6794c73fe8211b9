// A battle skill.
#pragma once

#include "game/data/Row.h"

class DBSkillInfo : public DesignRow<DBSkillInfo> {
public:
    // Used for dragons without a skill of their own.
    static constexpr int defaultSkill = 8001;

    TABLE(skills, integer(skillid), text(skill_name), integer(type),
          integer(unlock_level),  // for a fighter's skills: the fighter's skill level, 0 still locked
          text(prices), text(attacks),
          text(c1),  // "1" mirrors the effect
          text(c2),  // "x,height" of the effect in percent
          text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    void setDefaultValue() { *this = {}; }

    // The skills of a dragon kind, or of a fighter with their levels.
    static std::vector<DBSkillInfo> skillsForProduct(int productId);
    static std::vector<DBSkillInfo> unlockedSkillsOfFighter(int myFighterId);
    static int skillLevelOfProduct(int myFighterId, int skillId);  // 0 when the fighter doesn't have it
};
