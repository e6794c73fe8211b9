// Interstitials that may earn a reward, announced by RWINTAdsPanel. Currently unused: nothing calls
// lazyInitializeAds, so none is loaded.
#pragma once

#include "engine/core/Delegate.h"
#include "game/ads/AdDelegates.h"
#include "game/ads/InterstitialMediation.h"

class RWINTAdsManager : public InterstitialMediation {
public:
    enum class RWIntAdsType { none = 0, AdmobRewardedInterstitial = 4 };

    static RWINTAdsManager* sharedManager();
    static RWIntAdsType getAdTypeFromSearchOrder(int code);
    RWINTAdsManager();

    // When none is available, the receiver is dropped without a call.
    void showAds(engine::Delegate<RWIntAdsDelegate> receiver);
    bool getIsRewarded() const { return isRewarded; }

    void onFailedToLoad() override;
    void onRwIntRewarded() { isRewarded = true; }

    // The networks of all search orders received in this run.
    std::vector<RWIntAdsType> rwIntAdsTypes;

private:
    const std::vector<int>& searchOrder() const override;
    void report(AdStage stage) const override;
    void notifyClosed() override;

    engine::Delegate<RWIntAdsDelegate> delegate;
    bool isRewarded = false;
};
