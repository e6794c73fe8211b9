// The "Auto Battle Reward" strip with the chest that pays it (the rules are in IdleReward). Part of the
// battle hub's stage; opened by its number it has its own window.
#pragma once

#include "game/ui/PopUpWindow.h"

class SimAutoReward : public PopUpWindow {
public:
    static SimAutoReward* create() { return make<SimAutoReward>(false); }
    // Only the chest reacts to touches. Anchored at its centre; uses design points.
    static SimAutoReward* createForHub() { return make<SimAutoReward>(true); }
    static SimAutoReward* sharedManager() { return findOpen<SimAutoReward>(); }
    bool init(bool isOnHub);

    void updateReward(float = 0);

    // For an interstitial after the claim: it is loaded, but currently never shown.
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
