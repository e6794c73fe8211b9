// The amounts that rise from the place where they were earned, one for each resource of a list. Stands in the island,
// keeps its size at every zoom, and removes itself.
#pragma once

#include <string_view>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"

class ShowCoinCut : public Node {
public:
    static ShowCoinCut* create(std::string_view resources) { return make<ShowCoinCut>(resources); }
    using Node::init;
    virtual bool init(std::string_view resources);
};
