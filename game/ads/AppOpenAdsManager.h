// The advertisement shown when the app opens. The host decides when to load it; the game shows it at once,
// unless the player has ever paid, and sends an analytics event for each stage.
#pragma once

class AppOpenAdsManager {
public:
    static AppOpenAdsManager* sharedManager();
    void init();

    void onAppOpenAdLoaded();
    void onAppOpenAdFailedToLoad();
    void onAppOpenAdShow();
    void onAppOpenAdFailedToShow();
    void onAppOpenAdClosed();
};
