// A figure that plays one sequence and keeps its last pose.
#pragma once

#include "game/ui/ProductBody.h"

class SkeletalHabitat : public ProductBody {
public:
    static SkeletalHabitat* create(int id, int ageLevel, bool walks, std::string_view folder) {
        return make<SkeletalHabitat>(id, ageLevel, walks, folder);
    }

protected:
    void callNextSequence() override { stopAllPartsActions(); }
};
