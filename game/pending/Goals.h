// Goals and daily rewards, not built yet.
#pragma once

#include <string>

#include "engine/scene/Node.h"

class Goal {
public:
    static Goal* sharedManager() {
        static Goal manager;
        return &manager;
    }
    static void checkGoalCompletion(int /*type*/, const std::string& /*key*/, int /*amount*/, bool /*flag*/) {
    }
    void findAllGoal() {}
    void showQuestAnimation() {}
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
