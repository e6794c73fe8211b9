#include "game/data/DBMyMap.h"

#include "game/data/DBMapInfo.h"

std::optional<DBMyMap> DBMyMap::getNextUnlockMyMap(BattleType mode) {
    for (const DBMyMap& row : select("WHERE is_unlock=0"))
        if (DBMapInfo::getMapInfo(row.map_id).battleType() == mode) return row;
    return std::nullopt;
}
