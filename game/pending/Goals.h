// Goals and daily rewards, not built yet.
#pragma once

#include "engine/scene/Node.h"

class DailyBonusNode {
public:
    static int getDailyBonusCollectDayNumber() { return 0; }
};

class DailyBonusProductNode {
public:
    static DailyBonusProductNode* sharedManager() {
        static DailyBonusProductNode manager;
        return &manager;
    }
    void showBonusMenu() {}
};

class DailyBonusRewardPanel : public engine::Node {
public:
    static DailyBonusRewardPanel* create(int /*resource*/, int /*amount*/) { return nullptr; }
};
