// What a fusion asks for, and how near the player is to it. The ingredients are only shown; they stay his.
#pragma once

#include <vector>

#include "game/data/ProductData.h"

// One slot of a recipe.
struct FusionCreationInfo {
    int productId = 0;           // 0: any kind
    int element = 0, stars = 0;  // of such a one
    int count = 0;
    ProductData::List chosen{};

    bool isFull() const { return std::ssize(chosen) == count; }
    ProductData::List candidates() const;  // the player's dragons that may fill it
};

namespace FusionRecipe {

using Slots = std::vector<FusionCreationInfo>;

struct Target {
    DBProductInfo kind;
    int satisfied = 0, total = 0;  // slots for which the player owns a dragon, however many they ask for
};

Slots getCreationInfo(const DBProductInfo& target);
// The same, filled from the player's dragons. Earlier slots take the lower levels.
Slots filled(const DBProductInfo& target);
// The kinds with a recipe that the player lacks, the nearest first. Element 0 stands for all.
std::vector<Target> targets(int element);

}  // namespace FusionRecipe
