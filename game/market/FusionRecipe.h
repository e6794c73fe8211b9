// The requirements of fusions, and how close the player is to meeting them. A fusion doesn't use up the
// required dragons.
#pragma once

#include <vector>

#include "game/data/ProductData.h"

// One slot of a recipe.
struct FusionCreationInfo {
    int productId = 0;           // 0: any kind
    int element = 0, stars = 0;  // used when productId is 0
    int count = 0;
    ProductData::List chosen{};

    bool isFull() const { return std::ssize(chosen) == count; }
    ProductData::List candidates() const;  // the player's dragons that fit
};

namespace FusionRecipe {

using Slots = std::vector<FusionCreationInfo>;

struct Target {
    DBProductInfo kind;
    int satisfied = 0, total = 0;  // `satisfied`: slots that the player's dragons can fill
};

Slots getCreationInfo(const DBProductInfo& target);
// Returns the slots filled with the player's dragons; earlier slots get those with lower levels. Slots
// without a certain kind stay empty.
Slots filled(const DBProductInfo& target);
// The kinds of four to six stars that have a recipe and that the player doesn't own, nearest to completion
// first. Element 0 means all.
std::vector<Target> targets(int element);

}  // namespace FusionRecipe
