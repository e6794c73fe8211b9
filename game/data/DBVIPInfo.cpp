#include "game/data/DBVIPInfo.h"

#include "game/app/GemPrice.h"
#include "game/data/PlayerState.h"

void DBVIPInfo::afterReading() {
    if (!PlayerState::bucksOnlyPrices) return;
    battle_reward = getBucksOnlyPrice(battle_reward, 0).text();
    vip_unlock_bonus = getBucksOnlyPrice(vip_unlock_bonus, 0).text();
}

const std::vector<DBVIPInfo>& DBVIPInfo::loadAllVIPInfo() {
    static DatabaseCache<std::vector<DBVIPInfo>> cache(Databases::save);
    return cache.get([] {
        std::vector<DBVIPInfo> levels;
        for (const DBVIPInfo& listed : select(""))
            for (DBVIPInfo& level : selectFrom(Databases::design, "WHERE vip_id=?", listed.vip_id))
                levels.push_back(std::move(level));
        return levels;
    });
}
