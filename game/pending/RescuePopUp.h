// The pop-up of a caged dragon on the campaign map. Not built yet.
#pragma once

#include <functional>

#include "engine/scene/Node.h"

class RescuePopUp : public engine::Node {
public:
    // `fight` starts the current battle of the map.
    static RescuePopUp* create(int /*kind*/, int /*battleId*/, std::function<void()> /*fight*/) {
        return nullptr;
    }
};
