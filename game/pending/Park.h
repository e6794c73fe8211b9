// Parts of the island that are not built yet.
#pragma once

#include "engine/scene/Node.h"

class InAppLand : public engine::Node {
public:
    static void restoreInAppIsland() {}
};

// It has no picture and takes no ground.
class Colosseum : public engine::Node {
public:
    static Colosseum* create(int /*index*/) { return nullptr; }
};
