#include "game/data/DBSkillInfo.h"

#include "engine/core/Numbers.h"
#include "game/app/Texts.h"
#include "game/data/DBFighterInfo.h"
#include "game/data/DBMyFighter.h"

std::vector<DBSkillInfo> DBSkillInfo::skillsForProduct(int productId) {
    std::vector<DBSkillInfo> skills;
    for (const std::string& id : componentsSeparatedByString(DBFighterInfo::create(productId).skills, ","))
        skills.push_back(create(engine::toInt(id)));
    return skills;
}

std::vector<DBSkillInfo> DBSkillInfo::unlockedSkillsOfFighter(int myFighterId) {
    std::vector<DBSkillInfo> skills;
    for (const std::string& entry :
         componentsSeparatedByString(DBMyFighter::create(myFighterId).skills, ",")) {
        const auto idAndLevel = componentsSeparatedByString(entry, "-");
        if (idAndLevel.size() != 2) continue;
        skills.push_back(create(engine::toInt(idAndLevel[0])));
        skills.back().unlock_level = engine::toInt(idAndLevel[1]);
    }
    return skills;
}

int DBSkillInfo::skillLevelOfProduct(int myFighterId, int skillId) {
    for (const DBSkillInfo& skill : unlockedSkillsOfFighter(myFighterId))
        if (skill.skillid == skillId) return skill.unlock_level;
    return 0;
}
