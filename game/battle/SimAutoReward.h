// The "Auto Battle Reward" strip with the chest that pays it (the rules are in IdleReward). Part of the
// battle hub; when opened by its panel number, it has its own window.
#pragma once

#include "game/ui/PopUpWindow.h"

class SimAutoReward : public PopUpWindow {
public:
    static SimAutoReward* create() { return make<SimAutoReward>(false); }
    // Without a window; only the chest reacts to touches. The origin is the strip's centre, in design points.
    static SimAutoReward* createForHub() { return make<SimAutoReward>(true); }
    static SimAutoReward* sharedManager() { return findOpen<SimAutoReward>(); }
    bool init(bool isOnHub);

    void updateReward(float = 0);

    // An interstitial ad after the claim. It is loaded, but currently never shown.
    static bool canLoadInterstitialAd();
    static bool canShowInterstitialAd();
    static void showInterstitialAd();

    WeakPtr<ImageItem> claimButton;

private:
    void loadReward();
    void loadClaimButton();
    void claimCallBack();
    void flyIcons(int resource, const Node& chip);

    WeakPtr<DesignCanvas> strip;
    WeakPtr<Node> coinChip, foodChip;
};
