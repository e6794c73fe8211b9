// Goals and daily rewards, not built yet.
#pragma once

#include <string>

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
