// Sends analytics events, reads remote values and handles the reports of the host's Firebase part: new search
// orders for advertisements, and the steps of its interstitials.
//
// Events and remote values can be used from any thread, everything else only from the engine thread.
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

    void onRemoteFetchCompleted();  // defined in game/ads/RemoteFetch.cpp
    // Each returns the remote search order for one kind of advertisement, and stores it below unless empty.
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
    int currentAdCode = 0;  // the placement code of the rewarded video being tried, 0 when none

    // Called once, when the third interstitial (see PLOMFirebase.h) closes. Wrap the callback in
    // engine::bound, so that nothing happens if the screen no longer exists.
    std::function<void(const std::string& text)> ad3Delegate;
};
