// The gems of a broken jar burst out and fly to a bar that counts them. It takes them from the RewardQueue and
// grants nothing.
#pragma once

#include <functional>
#include <optional>

#include "game/ui/CountUp.h"
#include "game/ui/StorePanel.h"

class PiggyBankRewardClaimPanel : public StorePanel {
public:
    // Null when they don't wait there. `shown` is called when it closes by itself.
    static PiggyBankRewardClaimPanel* create(int gems, std::function<void()> shown = {}) {
        return make<PiggyBankRewardClaimPanel>(gems, std::move(shown));
    }
    bool init(int gems, std::function<void()> shown);

private:
    Vec2 loadScoreBar(int before);  // gives its place
    void loadCenterInfo(int gems);
    void breakJar();

    std::optional<CountUp> amount;
    WeakPtr<Sprite> jar;
};
