// The campaign map, not built yet.
#pragma once

#include "engine/scene/Node.h"

class MapDesign : public engine::Node {
public:
    static MapDesign* sharedManager() { return nullptr; }  // the open campaign map
};
