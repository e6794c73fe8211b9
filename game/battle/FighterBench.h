// One team's corner in the manual fight: the health panel and portrait of the dragon on the field, and below
// them the other dragons. The player swaps in one of his own with a tap.
#pragma once

#include <functional>

#include "game/battle/FighterObjects.h"

class FighterBench : public Node {
public:
    using Chosen = std::function<void(int index)>;

    // Must be placed at the safe area's origin. Without `chosen` the bench ignores taps.
    static FighterBench* create(const FighterObjects::List& team, int current, const Chosen& chosen) {
        return make<FighterBench>(team, current, chosen);
    }
    bool init(const FighterObjects::List& team, int current, const Chosen& chosen);
};
