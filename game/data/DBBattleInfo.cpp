#include "game/data/DBBattleInfo.h"

#include "engine/core/Numbers.h"
#include "game/app/BattleType.h"
#include "game/app/GemPrice.h"
#include "game/app/TagManager.h"
#include "game/app/Texts.h"
#include "game/data/PlayerState.h"

namespace {

const int firstBossBattle = 5;
const size_t largestBossTeam = 2;

}  // namespace

void DBBattleInfo::afterReading() {
    if (!PlayerState::bucksOnlyPrices) return;
    reward = getBucksOnlyPrice(reward, 0).text();
    idle_rate = getBucksOnlyPrice(idle_rate, 0).text();
}

std::vector<DBBattleInfo> DBBattleInfo::getAllBattleInfo(int mapId) {
    return allWhere([mapId](const auto& row) { return row.map_id == mapId; });
}

std::vector<DBBattleInfo::Opponent> DBBattleInfo::readOpponents(std::string_view list, int limit) {
    std::vector<Opponent> team;
    for (const std::string& entry : componentsSeparatedByString(list, ";")) {
        if (limit-- <= 0) break;
        const auto parts = componentsSeparatedByString(entry, ",");
        if (parts.size() == 2) team.push_back({engine::toInt(parts[0]), engine::toInt(parts[1])});
    }
    return team;
}

const std::string& DBBattleInfo::currentOpponents() const {
    const bool isManual = TagManager::getFightDragonType(static_cast<int>(BattleType::Campaign));
    return isManual && manual_opponents != "0" ? manual_opponents : opponents;
}

bool DBBattleInfo::isBoss() const {
    return battle_id >= firstBossBattle &&
           componentsSeparatedByString(opponents, ";").size() <= largestBossTeam;
}
