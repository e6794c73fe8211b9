// The pop-up of the battle maps' chest, which pays gems for a video. Not built yet.
#pragma once

#include <functional>

#include "engine/scene/Node.h"

class ChestAdsPopUp : public engine::Node {
public:
    enum class CallFrom { campaign = 1, tower = 2, secondCampaign = 3 };
    // `taken` marks the chest in the save and takes it off the map.
    static ChestAdsPopUp* create(CallFrom, std::function<void()> /*taken*/) { return nullptr; }
};
