// The "Get Free Gems" panel and the reveal of the gems, not built yet.
#pragma once

#include "engine/scene/Node.h"

class AdViewPanel : public engine::Node {
public:
    static AdViewPanel* create() { return nullptr; }
    static void loadRewardShowPanel(int /*gems*/, int /*skeletonId*/) {}
};
