// A battle skill.
#pragma once

#include "game/data/Row.h"

class DBSkillInfo : public DesignRow<DBSkillInfo> {
public:
    // Used for dragons without a skill of their own.
    static constexpr int defaultSkill = 8001;

    TABLE(skills, integer(skillid), text(skill_name), integer(type),
          integer(unlock_level),  // set by unlockedSkillsOfFighter: the fighter's skill level, 0 locked
          text(prices), text(attacks),
          text(c1),  // "1" mirrors the effect
          text(c2),  // "x,y": shifts the effect x% of the way to the target and y% up to the upper edge
          text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9))

    void setDefaultValue() { *this = {}; }

    static std::vector<DBSkillInfo> skillsForProduct(int productId);  // the skills of a dragon kind
    // All skills of a fighter, including locked ones.
    static std::vector<DBSkillInfo> unlockedSkillsOfFighter(int myFighterId);
    static int skillLevelOfProduct(int myFighterId, int skillId);  // 0 when the fighter doesn't have it
};
