// One team's corner of the manual fight: the health panel and portrait of its dragon on the field, and below them the
// others on the bench. The player brings one of his own in by a tap.
#pragma once

#include <functional>

#include "game/battle/FighterObjects.h"

class FighterBench : public Node {
public:
    using Chosen = std::function<void(int index)>;

    // In the points of the safe area. Without `chosen` the bench takes no taps.
    static FighterBench* create(const FighterObjects::List& team, int current, const Chosen& chosen) {
        return make<FighterBench>(team, current, chosen);
    }
    bool init(const FighterObjects::List& team, int current, const Chosen& chosen);
};
