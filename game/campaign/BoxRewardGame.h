// The three chests that some result screens show in place of the reward: the player opens one, or all of them for a video.
// The prize replaces the battle's UnclaimedReward; afterwards the screen's claim only leads on.
#pragma once

#include "game/campaign/BoxPrize.h"
#include "game/ui/DesignCanvas.h"

class FightWinLoose;

class BoxRewardGame : public Node {
public:
    // Asked once for a victory, before that raises the player's level.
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
    void boxRewardItemsClaimed(const BoxPrize::Three& dealt);
    void showOpening(int chest);
    void showPrizes();

    WeakPtr<FightWinLoose> screen;
    BoxPrize::Three boxPrizes;  // in the order in which they are dealt
    BoxPrize::Three boxSlots;   // by chest, from the right
    bool isPaid = false;
    WeakPtr<DesignCanvas> canvas, invitation, chests;
    WeakPtr<Node> openAllMenu;
    WeakPtr<Sprite> lids[3];
};
