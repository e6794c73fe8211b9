#include "game/data/IslandRecords.h"

void IslandRecords::forgetAll() {
    islandSceneReady = false;
    eggNurseryIndex = 0;
    const auto empty = [](auto&... lists) { (lists.clear(), ...); };
    empty(activeProducts, eggProducts, productLands, nurseries, breedLabs, fusions, colosseums, outerDecors,
          decors, farms);
}
