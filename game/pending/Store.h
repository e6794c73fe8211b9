// Store, offers and VIP, not built yet.
#pragma once

enum class PiggyBankRewardType { levelUp = 4 };

class PiggyBankManager {
public:
    static PiggyBankManager* sharedManager() {
        static PiggyBankManager manager;
        return &manager;
    }
    void addGemsInPiggyBankGems(int /*gems*/, PiggyBankRewardType /*source*/) {}
};

class InAppEvent {
public:
    static InAppEvent* createWithId(int /*offerId*/) { return nullptr; }
};
