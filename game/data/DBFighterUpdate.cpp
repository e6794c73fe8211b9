#include "game/data/DBFighterUpdate.h"

DBFighterUpdate DBFighterUpdate::create(int tier, int rarity) {
    const auto rows = allWhere([=](const auto& row) { return row.tier == tier && row.rarity == rarity; });
    return rows.empty() ? DBFighterUpdate() : rows.back();
}
