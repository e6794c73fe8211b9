// The game's way to analytics and remote values, and what follows from the reports of the app's Firebase part: new search
// orders for advertisements, and the steps of its interstitials.
//
// Events and remote values may be sent and asked for from any thread; all else belongs to the engine thread.
#pragma once

#include <functional>
#include <string>
#include <vector>

class PLOMFirebaseManager {
public:
    static PLOMFirebaseManager* sharedManager();

    static void sendAnalyticsEvent(const std::string& name, const std::string& parameter = "0",
                                   const std::string& value = "0", int flag = 1);
    static void setCurrentScreen(const std::string& screenName, const std::string& screenClass);
    // Empty when there is none.
    static std::string getRemoteConfigValue(const std::string& key);

    void onRemoteFetchCompleted();  // game/ads/RemoteFetch.cpp
    // Each gives the remote order of its kind, and takes it over unless it is empty.
    std::vector<int> loadAdSearchOrder();
    std::vector<int> loadIntAdSearchOrder();
    std::vector<int> loadRwIntAdSearchOrder();

    static void loadInterstitialAd(const std::string& unitId);
    static void showInterstitialAd();
    static bool isInterstitialAdsAvailable();

    void onFireAdmobInterstitial2AdClosed(const std::string& text);
    void onFireAdmobInterstitial3AdClosed(const std::string& text);

    // Placement codes in the order in which they are tried.
    std::vector<int> adSearchOrder, intAdSearchOrder, rwIntAdSearchOrder;
    int currentAdCode = 0;  // the rewarded video that is being tried, 0 when none

    // Hears of the next close of the third interstitial slot. Made with engine::bound, it finds nobody when its screen is
    // gone.
    std::function<void(const std::string& text)> ad3Delegate;
};
