// Our other games that this one promotes: reads their lists, chooses the next one for OwnAdPanel, and opens
// them. The lists are read once per run and may be empty. Engine thread only.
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
    static constexpr int noApp = -1;  // returned when the list is empty

    static AdsManager* sharedManager();
    AdsManager();
    ~AdsManager();
    void init();
    void readLists(const engine::Value& file);
    void checkForPixelAndParseData(const engine::Value& file);  // reads the lists for iOS instead

    int getSelectedAdsIndex() const { return selectedAdsIndex; }
    // Empty for an invalid index.
    std::string getAdsBundleId(int index) const;
    std::string getAdsRewardBundleId(int index) const;
    std::string getGameIdFromBundleId(const std::string& packageId) const;

    // Both return a new random index into rewardAdsList, chosen by weight. The second function also makes it
    // the current one.
    int getCurrentCrossPromoIndex() const;
    int setCurrentCrossPromoIndex();
    const PromoEntry* currentEntry() const;  // null when there is none

    // Starts the game or opens its store page, and reports the tap.
    static void openURLAds(const std::string& packageId, const std::string& source);
    static void openURLTC();  // opens the privacy policy in the browser
    // Sends an analytics event such as "gUrl_OwnAdOn_wyvernholtrolyhop", cut to the maximum length.
    static void sendAppEvent(const std::string& kind, const std::string& source,
                             const std::string& packageId);

    // The page of a playable game. If none is loaded, chooses the next game first; null if that has none.
    engine::WebView* getWebView();

    PromoList adsList;                  // in random order
    PromoList rewardAdsList;            // for the own video
    std::vector<int> adsIndexSequence;  // indices into rewardAdsList, in the order of use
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
