// Shows the gems of a broken jar flying to a bar that counts them. Takes them from the RewardQueue; grants
// nothing.
#pragma once

#include <functional>
#include <optional>

#include "game/ui/CountUp.h"
#include "game/ui/StorePanel.h"

class PiggyBankRewardClaimPanel : public StorePanel {
public:
    // Null if the gems aren't in the queue. `closed` is called when the panel closes automatically.
    static PiggyBankRewardClaimPanel* create(int gems, std::function<void()> closed = {}) {
        return make<PiggyBankRewardClaimPanel>(gems, std::move(closed));
    }
    bool init(int gems, std::function<void()> closed);

private:
    Vec2 loadScoreBar(int before);  // returns its position
    void loadCenterInfo(int gems);
    void burstJar();

    std::optional<CountUp> amount;
    WeakPtr<Sprite> jar;
};
