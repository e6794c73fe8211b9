// One banner of the battle hub: which mode it leads to, from which battle on, and how it looks.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "game/app/BattleType.h"
#include "game/ui/DesignCanvas.h"

struct BttleDetails {
    // Those that the hub shows at this battle of the campaign, from the top down.
    static std::vector<BttleDetails> availableAt(int currentBattle);
    static BttleDetails loadBttleDetails(BattleType type, size_t bannerCount);

    // A locked banner is grey and says when it opens; it can be pressed all the same.
    ImageItem* addBanner(DesignCanvas& canvas, int currentBattle, std::function<void()> pressed) const;

    BattleType type = BattleType::Campaign;
    std::string name{}, picture{}, title{};
    int unlockBattle = 0;
};
