// The dragon that the opener of a panel has chosen by placingProductIndex; null when there is no such dragon.
#pragma once

#include "game/app/GameApplication.h"
#include "game/data/IslandRecords.h"
#include "game/data/ProductData.h"

inline ProductData::Pointer chosenDragon() {
    const int index = GameApplication::sharedApplication()->placingProductIndex;
    const auto& dragons = IslandRecords::activeProducts;
    return index >= 0 && index < std::ssize(dragons) ? dragons[index] : nullptr;
}
