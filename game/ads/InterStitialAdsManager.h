// Full-screen advertisements between parts of the game. They have no reward and no callback. Players who have
// ever paid see none.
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

    // Both return whether an advertisement was shown.
    bool showAds();
    bool showAds(const std::string& source);  // sets adSource if one is available

    // Each network is started once per run, here or by VideoAdsManager.
    bool ironSourceStarted = false, applovinStarted = false, unityStarted = false;
    // The networks of all search orders received in this run.
    std::vector<InterstitialAdsType> intAdsTypes;

private:
    const std::vector<int>& searchOrder() const override;
    void report(AdStage stage) const override;
    void initDependencyAds() override;
    std::string getIronSourceAdsUnitIdsStr() const;
};
