// Shows one resource reward that waits in the RewardQueue, to be taken as it is or twice for a video. It grants only the
// second amount: the first one was granted when it was won, so that no game that ends meanwhile loses it. The bars count it
// once the player takes it.
#pragma once

#include <map>
#include <optional>

#include "engine/core/Delegate.h"
#include "game/ui/CountUp.h"
#include "game/ui/StorePanel.h"

class RewardBar;

class RewardDoubleClaimDelegate {
public:
    virtual ~RewardDoubleClaimDelegate() = default;
    virtual void RewardDoubleClaimDelegateCallBack() {}  // the panel has closed
};

class RewardDoubleClaimPanel : public StorePanel {
public:
    static RewardDoubleClaimPanel* create(int type, int amount) {  // null when it doesn't wait there
        return make<RewardDoubleClaimPanel>(type, amount);
    }
    bool init(int type, int amount);

    Delegate<RewardDoubleClaimDelegate> delegate;

private:
    void loadReward();
    void loadButtons();
    void loadBars();
    void btnDoubleClaimCallBack();
    void rewardCollectDouble();
    void rewardCollect();
    void hideButtons();
    void leave();

    int resourceType = 0, rewardAmount = 0;
    bool isClaimed = false;
    std::optional<CountUp> shownReward;
    std::map<int, WeakPtr<RewardBar>> bars;  // by resource
    WeakPtr<Node> buttonMenu;
};
