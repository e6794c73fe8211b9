// The battle pass, not built yet.
#pragma once

class RoyalPassManager {
public:
    static RoyalPassManager* sharedManager() {
        static RoyalPassManager manager;
        return &manager;
    }
    static void checkGoalComplition(int /*type*/, int /*amount*/, int /*key*/) {}
    void startRoyalPass() {}
};
