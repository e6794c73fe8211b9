// The player's VIP points and level, and their benefits. Each purchased gem gives one point. Level 0 has no
// benefits; screens show the level plus one. If a remote value allows it, players at level 0 can buy a day of
// VIP for gems.
//
// All data is in the settings. The node only manages the VIP button and belongs to the HUD.
#pragma once

#include <string>

#include "engine/scene/Node.h"
#include "game/EngineNames.h"
#include "game/data/DBVIPInfo.h"
#include "game/data/ResourceList.h"

class VIPStatus : public Node {
public:
    static VIPStatus* sharedManager();
    bool init() override;

    static int getVIPLevel();
    static int getVIPPoint();
    static void setVIPPoint(int points);  // adds points
    // Points that no reveal has announced yet. Only purchased gems give points.
    static int unannouncedPoints();
    static void announcePoints();  // passes these points to VIPPointsShowPanel and resets them
    static int vipLevelCalculate(int points);
    static const DBVIPInfo* getVIPInfoForLevel(int level);  // null when there is none
    static const DBVIPInfo* nextLevel() { return getVIPInfoForLevel(getVIPLevel() + 1); }

    static int getVIPVideoAdsReward();  // additional gems for each video
    static int getVIPVideoAdsRewardForVIPLevel(int level) { return level + 1; }
    static int getVIPBattleEnergy();
    static int getVIPCoinLootPercentage();
    static int getVIPFoodLootPercentage();
    static Node* getVIPStatusIcon();  // creates a new badge

    // The purchased day of VIP.
    static constexpr int purchaseVIPGems = 99, purchaseVIPHours = 24, purchaseVIPVideoReward = 2;
    static constexpr int purchaseVIPLootLevel = 1;  // the purchased day gives the loot bonus of this level
    static ResourceList getPurchaseVIPPrice();
    static bool canPurchaseVIP();
    static bool isPurchaseVIPactivated() { return getPurchaseVIPactivatedRemainingTime() > 0; }
    static int getPurchaseVIPactivatedRemainingTime();  // in seconds; 0 without a purchased day
    // Takes the payment. False when the player can't pay or already has VIP.
    static bool activatePurchaseVIP();

private:
    static void setVIPLevel();  // calculates it from the points
    void loadHudButton();

    WeakPtr<Node> hudMenu;
};
