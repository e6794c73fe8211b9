// The kinds of dragon that the games show to whet the player's appetite.
#pragma once

#include <vector>

#include "game/data/DBProductInfo.h"
#include "game/data/ProductData.h"
#include "game/minigames/frame/PlayerSelection.h"

// Those of which he has none, in the order of the entry screen. May be empty.
inline std::vector<DBProductInfo> unhatchedKinds() {
    std::vector<DBProductInfo> kinds = DBProductInfo::getElementaLALLProducts(0, 0);
    std::erase_if(kinds, [](const DBProductInfo& kind) {
        return ProductData::getProductDataForProductId(kind.productid) != nullptr;
    });
    return PlayerSelection::reorderAllSelectedProduct(std::move(kinds));
}
