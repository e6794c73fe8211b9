// An effect figure that plays one sequence at the usual speed and removes itself.
#pragma once

#include "game/ui/ProductBody.h"

class CoinSpark : public ProductBody {
public:
    static CoinSpark* create(int id, int ageLevel, bool walks, std::string_view folder) {
        return make<CoinSpark>(id, ageLevel, walks, folder);
    }

protected:
    void callNextSequence() override { removeFromParentAndCleanup(true); }
};

using CoinSparkAnimation = CoinSpark;
