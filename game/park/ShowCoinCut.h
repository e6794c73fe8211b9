// The amounts that rise from the place where they were earned, one for each resource of a list. Stands in the island,
// keeps its size at every zoom, and removes itself.
#pragma once

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/data/ResourceList.h"

class Challenge;

class ShowCoinCut : public Node {
public:
    static ShowCoinCut* create(const ResourceList& resources) { return make<ShowCoinCut>(resources); }
    // One amount of a challenge's token, and points if there are any. A loss sinks. Stands anywhere.
    static ShowCoinCut* create(int amount, int resourceId, int points, const Challenge& challenge) {
        return make<ShowCoinCut>(amount, resourceId, points, challenge);
    }
    bool init(int amount, int resourceId, int points, const Challenge& challenge);
    bool init(const ResourceList& resources);
    void onEnter() override;
};
