// A banner of the battle hub: the mode that it opens, the battle that unlocks it, and its look.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/app/BattleType.h"
#include "game/ui/DesignCanvas.h"

struct BttleDetails {
    // The banners shown to a player who has reached this battle of the campaign, from top to bottom.
    static std::vector<BttleDetails> availableAt(int currentBattle);
    // The campaign has a larger banner when it is the only one.
    static BttleDetails loadBttleDetails(BattleType type, size_t bannerCount);

    // A locked banner is grey and says when it opens, but can still be pressed.
    ImageItem* addBanner(DesignCanvas& canvas, int currentBattle, std::function<void()> pressed) const;

    BattleType type = BattleType::Campaign;
    std::string name{}, picture{}, title{};
    int unlockBattle = 0;
};
