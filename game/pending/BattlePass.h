// The battle pass, not built yet.
#pragma once

class RoyalPassManager {
public:
    static RoyalPassManager* sharedManager() {
        static RoyalPassManager manager;
        return &manager;
    }
    void startRoyalPass() {}
};
