// Parts of the island that are not built yet.
#pragma once

#include "engine/scene/Node.h"

// It has no picture and takes no ground.
class Colosseum : public engine::Node {
public:
    static Colosseum* create(int /*index*/) { return nullptr; }
};
