#include "game/data/DBMyProductsLand.h"

#include "game/data/DBProductsLandInfo.h"

std::vector<DBProductsLandInfo> DBMyProductsLand::allActiveProductLandsWithElementId(int element) {
    std::vector<DBProductsLandInfo> kinds;
    for (const DBMyProductsLand& habitat : select("ORDER BY my_product_landid")) {
        const DBProductsLandInfo* kind = DBProductsLandInfo::find(habitat.product_landid);
        if (kind && kind->element == element) kinds.push_back(*kind);
    }
    return kinds;
}
