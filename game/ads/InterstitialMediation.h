// What plain and rewarded interstitials share: each walks a remote search order, holds the first placement that loads and
// reports every stage to the server. After a load and after a close it steps one placement back, so that the better
// ones get another chance. When all have failed it rests. Engine thread only.
#pragma once

#include <span>
#include <string>
#include <vector>

#include "game/ads/AdFormat.h"
#include "game/reporting/AdStage.h"

class InterstitialMediation {
public:
    virtual ~InterstitialMediation() = default;
    void init();

    void lazyInitializeAds();  // starts the networks in a second, and the first load a little later
    void searchOrderArrived();
    void restartAdLoad();  // after every placement has failed
    bool isAdsAvailable() const;

    // What the networks answer.
    void onLoaded();
    virtual void onFailedToLoad();
    void onFailedToShow();
    void onClosed();

    std::string adSource = "init";  // who shows the next one, for the reports
    int currentAdCode = 0;          // 0 when all placements have failed
    int closedCount = 0;            // in this run

protected:
    struct Kind {
        std::span<const AdFormat> formats;
        std::string_view counterKey;
        const char *loadEvent, *showEvent;
    };
    explicit InterstitialMediation(Kind ownKind) : kind(ownKind) {}

    bool show();  // false when none is available

    virtual const std::vector<int>& searchOrder() const = 0;
    virtual void report(AdStage stage) const = 0;
    virtual void initDependencyAds() {}
    virtual void tellOfClose() {}

private:
    void loadAds();
    void stepBack();
    int orderLength() const { return static_cast<int>(searchOrder().size()); }

    const Kind kind;
    const AdFormat* runningFormat = nullptr;  // of the one that is loading or held
    std::string currentUnitId = "0";
    int searchOrderIndex = 0;
    bool initialized = false, waitsForOrder = false;
};
