// Three chests that some result screens show instead of the reward: the player opens one, or all of them for
// watching a video. The prize replaces the battle's UnclaimedReward; the screen's claim button then only
// continues.
#pragma once

#include "game/campaign/BoxPrize.h"
#include "game/ui/DesignCanvas.h"

class FightWinLoose;

class BoxRewardGame : public Node {
public:
    // Call it once per victory, before the player's level is raised.
    static bool isOffered(const FightWinLoose& screen);
    static BoxRewardGame* create(FightWinLoose& screen) { return make<BoxRewardGame>(screen); }
    bool init(FightWinLoose& ofScreen);

    bool isCollectedAnyBox() const { return isPaid; }

private:
    static bool canShowCampaignBattleBoxReward(const FightWinLoose& screen);
    void loadBoxRewardBestPrize();
    void loadBoxRewardWatchAdsButton();
    void loadAllBoxRewardItems();
    void loadClosedChest(int chest);
    void loadOpenedChest(int chest);

    void boxRewardItemsCallback(int chest);
    void boxRewardWatchAds();
    void boxRewardItemsClaimed(const BoxPrize::Three& chestPrizes);
    void showOpening(int chest);
    void showPrizes();

    WeakPtr<FightWinLoose> screen;
    BoxPrize::Three boxPrizes;  // the first one goes into the chosen chest
    BoxPrize::Three boxSlots;   // the prize in each chest; the first chest is on the right
    bool isPaid = false;
    WeakPtr<DesignCanvas> canvas, invitation, chests;
    WeakPtr<Node> openAllMenu;
    WeakPtr<Sprite> lids[3];
};
