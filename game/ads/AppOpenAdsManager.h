// The advertisement at the opening of the app. The host alone decides when to load one; the game shows it at once,
// unless the player has ever paid, and counts its stages.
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
