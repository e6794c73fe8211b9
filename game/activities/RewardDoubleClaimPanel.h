// Shows a reward from the RewardQueue. The player can claim it, or double it by watching a video. Grants only
// the second amount, because the first was already granted when it was won, so that it can't be lost. The
// resource bars include the first amount only after the player has claimed it.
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
    virtual void RewardDoubleClaimDelegateCallBack() {}  // called when the panel has closed
};

class RewardDoubleClaimPanel : public StorePanel {
public:
    static RewardDoubleClaimPanel* create(int resource,
                                          int amount) {  // null if the reward isn't in the queue
        return make<RewardDoubleClaimPanel>(resource, amount);
    }
    bool init(int resource, int amount);

    Delegate<RewardDoubleClaimDelegate> delegate;

private:
    void loadReward();
    void loadButtons();
    void loadBars();
    void btnDoubleClaimCallBack();
    void rewardCollectDouble();
    void rewardCollect();  // shows how the reward flies to its bar
    void markClaimed();
    void leave();

    int resourceType = 0, rewardAmount = 0;
    bool isClaimed = false;
    std::optional<CountUp> shownReward;
    std::map<int, WeakPtr<RewardBar>> bars;  // by resource id
    WeakPtr<Node> buttonMenu;
};
