// A map of battles. Tower, fight challenges and tournaments have one each, whose id equals its mode.
#pragma once

#include "game/app/BattleType.h"
#include "game/data/Row.h"

class DBMapInfo : public DesignRow<DBMapInfo> {
public:
    TABLE(map_info, integer(map_id), text(name),
          integer(mode),  // a BattleType
          text(c1), text(c2), text(c3), text(c4), text(c5), text(c6), text(c7), text(c8), text(c9), text(c10),
          text(c11), text(c12), text(c13))

    BattleType battleType() const { return static_cast<BattleType>(mode); }

    static const std::vector<DBMapInfo>& getAllMapInfo() { return all(); }
    static std::vector<DBMapInfo> getAllMapInfo(BattleType wanted) {
        return allWhere([wanted](const auto& row) { return row.battleType() == wanted; });
    }
    static DBMapInfo getMapInfo(int mapId) { return create(mapId); }
};
