// Store, offers and VIP, not built yet.
#pragma once

#include "engine/scene/Node.h"

enum class PiggyBankRewardType { levelUp = 4 };

class PiggyBankManager {
public:
    static PiggyBankManager* sharedManager() {
        static PiggyBankManager manager;
        return &manager;
    }
    void addGemsInPiggyBankGems(int /*gems*/, PiggyBankRewardType /*source*/) {}
    static bool isOnHud() { return false; }
    void loadPiggyBankPanel(int /*opener*/) {}
};

class InAppEvent {
public:
    static InAppEvent* createWithId(int /*offerId*/) { return nullptr; }
    static void restoreTankInAppEvent() {}
};

class VIPStatus {
public:
    struct LevelInfo {
        int vip_reach_points;
    };
    static int getVIPPoint() { return 0; }
    static int getVIPLevel() { return 0; }
    static const LevelInfo* getVIPInfoForLevel(int /*level*/) { return nullptr; }
    static int getVIPVideoAdsReward() { return 0; }
    static int getVIPBattleEnergy() { return 0; }
    static engine::Node* getVIPStatusIcon() { return nullptr; }
};

class InAppUnit {
public:
    static bool isFirstTimePurchase() { return false; }
};
