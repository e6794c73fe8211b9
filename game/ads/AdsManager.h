// Knows our other games that this one promotes: their lists, which of them the own video shows next, and how one is
// opened. The lists are read once in a run and may be empty. Engine thread only.
#pragma once

#include <string>
#include <vector>

#include "engine/core/Ref.h"
#include "engine/core/Value.h"
#include "game/ads/PromoEntry.h"

namespace engine {
class WebView;
}

class AdsManager {
public:
    static constexpr int noApp = -1;  // the index into an empty list

    static AdsManager* sharedManager();
    AdsManager();
    ~AdsManager();
    void init();
    void readLists(const engine::Value& file);
    void checkForPixelAndParseData(const engine::Value& file);  // the lists of the other app store

    int getSelectedAdsIndex() const { return selectedAdsIndex; }
    // Empty outside the lists.
    std::string getAdsBundleId(int index) const;
    std::string getAdsRewardBundleId(int index) const;
    std::string getGameIdFromBundleId(const std::string& packageId) const;

    int getCurrentCrossPromoIndex() const;  // a fresh draw by weight
    int setCurrentCrossPromoIndex();
    const PromoEntry* currentEntry() const;  // null when there is none

    // Starts the game, or opens its page in the store, and reports the tap.
    static void openURLAds(const std::string& packageId, const std::string& source);
    static void openURLTC();  // the privacy policy, in the browser
    // Analytics take names of a limited length: "gUrl_OwnAdOn_wyvernholtrolyhop".
    static void sendAppEvent(const std::string& kind, const std::string& source,
                             const std::string& packageId);

    engine::WebView* getWebView();  // null unless a game with a playable page was drawn

    PromoList adsList;        // in random order
    PromoList rewardAdsList;  // for the own video
    std::vector<int> adsIndexSequence;
    int currentCrossPromoIndex = noApp;

private:
    void selectAd();
    void addRewardEntry(PromoEntry entry);
    void generateAdsIndexUniquely();
    void loadWebView();
    void createWebView();
    void onWebViewJSCallback(const std::string& address) const;
    const PromoEntry* findEntry(const std::string& packageId) const;

    int selectedAdsIndex = noApp;
    std::size_t sequencePosition = 0;
    engine::WeakPtr<engine::WebView> webView;
};
