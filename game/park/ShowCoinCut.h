// The amounts that rise from the place where they were earned, one for each resource of a list. Stands in the island,
// keeps its size at every zoom, and removes itself.
#pragma once

#include <string_view>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class Challenge;

class ShowCoinCut : public Node {
public:
    static ShowCoinCut* create(std::string_view resources) { return make<ShowCoinCut>(resources); }
    // One amount of a challenge's token, and points if there are any. A loss sinks. Stands anywhere.
    static ShowCoinCut* create(int amount, int resourceId, int points, const Challenge& challenge) {
        return make<ShowCoinCut>(amount, resourceId, points, challenge);
    }
    using Node::init;
    virtual bool init(int amount, int resourceId, int points, const Challenge& challenge);
    virtual bool init(std::string_view resources);
    void onEnter() override;
};
