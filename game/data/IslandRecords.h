// What lives and stands on the island that is shown: one record each, in the order of their map objects, which know
// their record by its position. Static like PlayerState, and filled in the same way.
#pragma once

#include <memory>
#include <vector>

class BreedLabData;
class ColosseumData;
class DecorData;
class FarmData;
class FusionData;
class NurseryData;
class OuterDecorData;
class ProductData;
class ProductLandData;

struct IslandRecords {
    static inline std::vector<std::shared_ptr<ProductData>> activeProducts;  // hatched dragons
    static inline std::vector<std::shared_ptr<ProductData>> eggProducts;
    static inline std::vector<std::shared_ptr<ProductLandData>> productLands;  // habitats
    static inline std::vector<std::shared_ptr<NurseryData>> nurseries;
    static inline std::vector<std::shared_ptr<BreedLabData>> breedLabs;
    static inline std::vector<std::shared_ptr<FusionData>> fusions;
    static inline std::vector<std::shared_ptr<ColosseumData>> colosseums;
    static inline std::vector<std::shared_ptr<OuterDecorData>> outerDecors;  // trees and rocks
    static inline std::vector<std::shared_ptr<DecorData>> decors;
    static inline std::vector<std::shared_ptr<FarmData>> farms;

    // The nursery, by its position, that receives the next egg. The island scene sets it.
    static inline int eggNurseryIndex = 0;
    // From here on a new record gets its map object at once; those before get theirs when the island is built.
    static inline bool islandSceneReady = false;

    static void forgetAll();
};
