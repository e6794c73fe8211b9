#include "game/data/DBMyFighter.h"

#include "engine/core/Numbers.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/DBFighterInfo.h"

DBMyFighter DBMyFighter::create(int key, bool byFighterId) {
    return byFighterId ? create(key) : first("WHERE my_productid=?", key);
}

bool DBMyFighter::deleteOpponentDatabase() {
    return database().run("DELETE FROM my_fighter WHERE ownership=?", int(opponent));
}

std::vector<DBMyFighter> DBMyFighter::teamMember(int owner, bool membersOnly) {
    const std::string members = " AND team_info='1'", order = " ORDER BY team_info DESC, fighter_level DESC";
    return select("WHERE ownership=?" + (membersOnly ? members : order), owner);
}

void DBMyFighter::addFighterInTeam(int team, int place) {
    setTeamEntry(team, "1," + std::to_string(place));
}
void DBMyFighter::removeFighterFromTeam(int team) {
    setTeamEntry(team, "0,-1");
}

// Replaces the team's entry in place, or appends one. Drops invalid entries ("0").
void DBMyFighter::setTeamEntry(int team, const std::string& flagAndPlace) {
    const std::string newEntry = std::to_string(team) + "," + flagAndPlace;
    std::string result;
    bool found = false;
    const auto append = [&result](const std::string& entry) {
        result += (result.empty() ? "" : ";") + entry;
    };
    for (const std::string& entry : componentsSeparatedByString(team_info, ";")) {
        const auto parts = componentsSeparatedByString(entry, ",");
        if (parts.size() != 3) continue;
        const bool isTeam = engine::toInt(parts[0]) == team;
        append(isTeam ? newEntry : entry);
        found |= isTeam;
    }
    if (!found) append(newEntry);
    team_info = result;
    updateDatabase();
}

int DBMyFighter::getFighterOrder(int team) const {
    for (const std::string& entry : componentsSeparatedByString(team_info, ";")) {
        const auto parts = componentsSeparatedByString(entry, ",");
        if (parts.size() == 3 && engine::toInt(parts[0]) == team && engine::toInt(parts[1]) == 1)
            return engine::toInt(parts[2]);
    }
    return -1;
}

int DBMyFighter::getElementalValue(int level, const DBFighterInfo& kind) {
    return static_cast<int>(TagManager::levelFactorForLevel(level) *
                            static_cast<float>(kind.elemental_value));
}
