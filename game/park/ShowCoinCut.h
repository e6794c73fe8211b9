// Amounts that rise from where they were earned, one for each resource in a list. Belongs to the island,
// keeps its size at every zoom, and removes itself.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/data/ResourceList.h"

class Challenge;

class ShowCoinCut : public Node {
public:
    static ShowCoinCut* create(const ResourceList& resources) { return make<ShowCoinCut>(resources); }
    // Shows an amount of a challenge's tokens, and below it experience points if `points` is above 0.
    // Negative amounts sink. Can be added to any node.
    static ShowCoinCut* create(int amount, int resourceId, int points, const Challenge& challenge) {
        return make<ShowCoinCut>(amount, resourceId, points, challenge);
    }
    bool init(int amount, int resourceId, int points, const Challenge& challenge);
    bool init(const ResourceList& resources);
    void onEnter() override;
};
