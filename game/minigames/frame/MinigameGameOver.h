// The end panel of all minigames. A win pays coins in proportion to the player's level; after every second
// win a video can multiply them by the number under a moving needle, and every third win may also open a
// chest. A lost game can be repeated. Closing leads to the entry screen, sometimes to the island.
#pragma once

#include <functional>
#include <string>

#include "game/data/ResourceList.h"
#include "game/minigames/frame/MinigameId.h"
#include "game/ui/StorePanel.h"

class RewardBar;

class MinigameGameOver : public StorePanel {
public:
    static MinigameGameOver* create(bool won, MinigameId id) { return make<MinigameGameOver>(won, id); }
    bool init(bool won, MinigameId id);

    // The reward of a win. The game stores it as an UnclaimedReward, which this panel pays.
    static ResourceList rewardOfWin();

    // Call it when a game is left with its close button: sometimes shows an advertisement, then the entry
    // screen.
    static void showCrossCallbackAd();

    void crossCallBack(MenuItem* sender) override;

private:
    Vec2 place(float rise) const { return panelSize.middle() + scaled(0, rise); }
    void loadBanner();
    void loadLoss();
    void loadWin();
    void loadWinner();
    void announceChest();
    void loadAmount();
    void loadCollect();
    void showRoulette();
    void loadOfferButtons();
    void rouletteAnimation(float);
    int factorOfNeedle() const;

    void collect();
    void watchVideo();
    void provideContentForViewAdd();
    // Calls `counted` when the coin bar shows the whole amount. False if the reward was already claimed.
    bool claimReward(int factor, std::function<void()> counted);
    void showInterstitialAd();  // only if one is due; also closes the panel
    void loadGamePanel();
    void leave();

    MinigameId id{};
    bool isOddWin = false, claimed = false;
    int rewardAmount = 0;
    WeakPtr<Node> buttons, needle;
    WeakPtr<Label> amountLabel, offerLabel;
    WeakPtr<RewardBar> coinBar;
};
