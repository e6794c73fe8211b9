// A figure that loops its sequence and ignores touches.
#pragma once

#include "game/ui/SkeletalGoal.h"

class ShopCustomer : public SkeletalGoal {
public:
    static ShopCustomer* create(int id, int ageLevel, bool walks, std::string_view folder) {
        return make<ShopCustomer>(id, ageLevel, walks, folder);
    }
    bool containsTouchLocation(Touch*) const override { return false; }
};
