#include "game/data/DBFighterInfo.h"

DBFighterInfo DBFighterInfo::getFighterInfo(int productId) {
    const DBFighterInfo* row = find(productId);
    return row ? *row : DBFighterInfo();
}
