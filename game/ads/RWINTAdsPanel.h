// Announces a rewarded interstitial with a message and a countdown, and lets the player skip it. The delegate
// is called once, after the advertisement or the skip.
#pragma once

#include "engine/core/Delegate.h"
#include "game/ads/AdDelegates.h"
#include "game/ui/StorePanel.h"

class RWINTAdsPanel : public StorePanel, public RWIntAdsDelegate {
public:
    static RWINTAdsPanel* create(Delegate<RWIntAdsDelegate> delegate, std::string_view message);
    bool init(Delegate<RWIntAdsDelegate> delegate, std::string_view message);

    void provideContentForRWInt(const std::string& tag) override;

private:
    void loadTimerLabel(Node& window);
    void timerCallback(float);

    Delegate<RWIntAdsDelegate> callerDelegate;
    int secondsLeft = 5;
    WeakPtr<Label> countdownLabel;
};
