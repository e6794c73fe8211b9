// The full-screen advertisements between two moments of the game. They grant nothing, and nobody hears of their end. Who has
// ever paid sees none.
//
//     InterStitialAdsManager::sharedManager()->showAds("Minigame");
#pragma once

#include "game/ads/InterstitialMediation.h"

class InterStitialAdsManager : public InterstitialMediation {
public:
    enum class InterstitialAdsType {
        none = 0,
        FanInterstitial = 3,
        AdmobInterstitial = 4,
        IronSourceInterstitial = 6,
        ApplovinMaxInterstitial = 8,
        UnityInterstitial = 10
    };

    static InterStitialAdsManager* sharedManager();
    static InterstitialAdsType getAdTypeFromSearchOrder(int code);
    InterStitialAdsManager();

    // Both do nothing and answer false when none is available.
    bool showAds();
    bool showAds(const std::string& source);  // which becomes the adSource

    // Each network is started once in a run, here or by VideoAdsManager.
    bool ironSourceStarted = false, applovinStarted = false, unityStarted = false;
    // The networks in the remote search order: started once, never taken back.
    std::vector<InterstitialAdsType> intAdsTypes;

private:
    const std::vector<int>& searchOrder() const override;
    void report(AdStage stage) const override;
    void initDependencyAds() override;
    std::string getIronSourceAdsUnitIdsStr() const;
};
