// Goals and daily rewards, not built yet.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Node.h"

class Goal {
public:
    struct Guided {
        int type = 0;
        std::string key;  // the kind it asks for
    };

    static Goal* sharedManager() {
        static Goal manager;
        return &manager;
    }
    static void checkGoalCompletion(int /*type*/, const std::string& /*key*/, int /*amount*/, bool /*flag*/) {
    }
    static bool isGoalFightType(const Guided&) { return false; }
    static void guideToHabitat(int /*kind*/) {}
    void findAllGoal() {}
    void showQuestAnimation() {}
    void setAnimation() {}
    void setGoalDescription(const std::string& /*text*/) {}  // of the speech beside what the guidance shows
    void goalFullStep() {}
    void removeGoalAssistence(bool /*force*/) {}

    std::vector<Guided> currentGoals;  // the first leads the player
    int guidanceStep = 0;              // what the guidance points at; 0 nothing
};

class DailyTaskData {
public:
    static void restoreDailyTaskData() {}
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
