#include "game/data/IslandRecords.h"

void IslandRecords::forgetAll() {
    islandSceneReady = false;
    eggNurseryIndex = 0;
    const auto clearAll = [](auto&... lists) { (lists.clear(), ...); };
    clearAll(activeProducts, eggProducts, productLands, nurseries, breedLabs, fusions, colosseums,
             outerDecors, decors, farms);
}
