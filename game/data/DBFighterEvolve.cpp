#include "game/data/DBFighterEvolve.h"

#include "game/app/TagManager.h"

void DBFighterEvolve::afterReading() {
    if (tier == 1) level_cap = TagManager::getSecondEvolveLevelCapacity();
    if (tier == 2) price = TagManager::getSecondEvolvePrice();
}

DBFighterEvolve DBFighterEvolve::create(int tier, int rarity) {
    const auto rows = allWhere([=](const auto& row) { return row.tier == tier && row.rarity == rarity; });
    return rows.empty() ? DBFighterEvolve() : rows.back();
}
