// Panels and widgets that are not built yet.
#pragma once

#include <string>

#include "engine/core/Log.h"
#include "engine/scene/Node.h"

class RewardCollectPanel {
public:
    static void addRewardInGacha(int /*type*/, int /*amount*/) {}
};

// "Welcome Back!": offers the reward of MessageRewards. Waits for the panels.
class InAppMessagingPopup : public engine::Node {
public:
    static InAppMessagingPopup* create() { return nullptr; }
};
