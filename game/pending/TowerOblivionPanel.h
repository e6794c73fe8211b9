// The map of the tower, not built yet.
#pragma once

#include "engine/scene/Node.h"

class TowerOblivionPanel : public engine::Node {
public:
    static TowerOblivionPanel* create() { return nullptr; }
};
