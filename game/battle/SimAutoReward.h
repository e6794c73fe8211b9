// The strip "Auto Battle Reward" with the chest that pays it (IdleReward has the rules). It lies on the stage of the battle
// hub; opened by its number it has a window of its own.
#pragma once

#include "game/ui/PopUpWindow.h"

class SimAutoReward : public PopUpWindow {
public:
    static SimAutoReward* create() { return make<SimAutoReward>(false); }
    // Takes no touches beside its chest. Its origin is its middle, and it counts in points of the design.
    static SimAutoReward* createForHub() { return make<SimAutoReward>(true); }
    static SimAutoReward* sharedManager() { return findOpen<SimAutoReward>(); }
    bool init(bool isOnHub);

    void updateReward(float = 0);

    // The claim shows no interstitial at present.
    static bool canLoadInterstitialAd();
    static bool canShowInterstitialAd();
    static void showInterstitialAd();

    WeakPtr<ImageItem> claimButton;

private:
    void loadReward();
    void loadClaimButton();
    void claimCallBack();
    void fly(int resource, const Node& chip) const;

    WeakPtr<DesignCanvas> strip;
    WeakPtr<Node> coinChip, foodChip;
};
