// Base of plain and rewarded interstitials: tries the placements in the remote search order, keeps the first
// one that loads and reports every stage to the server. After a load, a close or a failure to show, it goes
// back by one placement, so that better ones get another chance. When all have failed, it waits for
// restartAdLoad. Engine thread only.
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

    void lazyInitializeAds();  // starts the networks after a second and the first load a little later
    void searchOrderArrived();
    void restartAdLoad();  // tries the last placements again, if all have failed
    bool isAdsAvailable() const;

    // Called when the networks report.
    void onLoaded();
    virtual void onFailedToLoad();
    void onFailedToShow();
    void onClosed();

    std::string adSource = "init";  // the screen that shows the next advertisement, for reports
    int currentAdCode = 0;          // code of the current placement; 0 when all have failed
    int closedCount = 0;            // number of advertisements closed in this run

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
    virtual void notifyClosed() {}

private:
    void loadAds();
    void stepBack();
    int orderLength() const { return static_cast<int>(searchOrder().size()); }

    const Kind kind;
    const AdFormat* currentFormat = nullptr;  // format of the advertisement that is loading or loaded
    std::string currentUnitId = "0";
    int searchOrderIndex = 0;
    bool initialized = false, waitsForOrder = false;
};
