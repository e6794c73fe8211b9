// An effect figure that plays one sequence, faster than others, and removes itself.
#pragma once

#include "game/ui/ProductBody.h"

class OneTimeAnimation : public ProductBody {
public:
    static OneTimeAnimation* create(int id, int ageLevel, bool walks, std::string_view folder) {
        return make<OneTimeAnimation>(id, ageLevel, walks, folder);
    }
    OneTimeAnimation() { framesPerSecond = 50; }

protected:
    void callNextSequence() override { removeFromParentAndCleanup(true); }
};
