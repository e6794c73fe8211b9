// Dragon kinds that the games show as an incentive.
#pragma once

#include <vector>

#include "game/data/DBProductInfo.h"
#include "game/data/ProductData.h"
#include "game/minigames/frame/PlayerSelection.h"

// Kinds that the player doesn't own, in the order of the entry screen. May be empty.
inline std::vector<DBProductInfo> unhatchedKinds() {
    std::vector<DBProductInfo> kinds = DBProductInfo::getElementaLALLProducts(0, 0);
    std::erase_if(kinds, [](const DBProductInfo& kind) {
        return ProductData::getProductDataForProductId(kind.productid) != nullptr;
    });
    return PlayerSelection::reorderAllSelectedProduct(std::move(kinds));
}
