// Panels and widgets that are not built yet.
#pragma once

#include <string>

#include "engine/core/Log.h"
#include "engine/scene/Node.h"

class RewardCollectPanel {
public:
    static void addRewardInGacha(int /*type*/, int /*amount*/) {}
};
