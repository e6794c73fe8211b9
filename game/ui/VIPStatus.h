// The player's VIP points and level, and what they bring. Every gem that he buys is a point. Levels count from 0, which
// brings nothing; screens show them one higher. Where the remote switch allows it, level 0 can have a day of VIP for gems.
//
// All of it is read from the settings. The node itself only keeps the VIP button, and belongs to the HUD.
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
    static void setVIPPoint(int points);  // adds them
    // Those that no reveal has announced yet. Gems that were won bring none.
    static int unannouncedPoints();
    static void announcePoints();  // leaves them to the pop-up that opens now
    static int vipLevelCalculate(int points);
    static const DBVIPInfo* getVIPInfoForLevel(int level);  // null when there is none
    static const DBVIPInfo* nextLevel() { return getVIPInfoForLevel(getVIPLevel() + 1); }

    static int getVIPVideoAdsReward();  // gems on top of a video's
    static int getVIPVideoAdsRewardForVIPLevel(int level) { return level + 1; }
    static int getVIPBattleEnergy();
    static int getVIPCoinLootPercentage();
    static int getVIPFoodLootPercentage();
    static Node* getVIPStatusIcon();  // a new badge

    // The day of VIP.
    static constexpr int purchaseVIPGems = 99, purchaseVIPHours = 24, purchaseVIPVideoReward = 2;
    static constexpr int purchaseVIPLootLevel = 1;  // it has the loot of this level
    static ResourceList getPurchaseVIPPrice();
    static bool canPurchaseVIP();
    static bool isPurchaseVIPactivated() { return getPurchaseVIPactivatedRemainingTime() > 0; }
    static int getPurchaseVIPactivatedRemainingTime();
    static bool activatePurchaseVIP();  // pays it; false when he can't, or has it already

private:
    static void setVIPLevel();
    void loadHudButton();

    WeakPtr<Node> hudMenu;
};
