// The battle hub, not built yet.
#pragma once

#include "engine/scene/Node.h"

class VRNMap : public engine::Node {
public:
    void GoalChecker() {}
};
