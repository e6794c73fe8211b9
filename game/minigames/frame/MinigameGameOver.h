// The end of every minigame. A win pays coins by the player's level; after every second one a video multiplies them by
// what a swinging needle shows. A loss offers another try. Closing leads to the entry screen, now and then to the island.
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

    // A win stores it as an UnclaimedReward, which this panel pays.
    static ResourceList rewardOfWin();

    // For a game that is left by its close button: now and then an advertisement, then the entry screen.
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
    bool claimReward(int factor,
                     std::function<void()> counted);  // which follows when the bar shows all of it
    void showInterstitialAd();
    void loadGamePanel();
    void leave();

    MinigameId id{};
    bool oddCount = false, claimed = false;
    int rewardAmount = 0;
    WeakPtr<Node> buttons, pivot;
    WeakPtr<Label> amountLabel, offerLabel;
    WeakPtr<RewardBar> coinBar;
};
