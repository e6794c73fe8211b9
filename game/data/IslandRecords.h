// The records of everything on the current island, in the order of their map objects, which refer to their
// record by its index. Static like PlayerState and filled at the same time.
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

    // The index of the nursery that receives the next egg. Set by the island scene.
    static inline int eggNurseryIndex = 0;
    // Once true, new records get their map object at once; earlier ones get it when the island is built.
    static inline bool islandSceneReady = false;

    static void forgetAll();
};
