// The rules of the lucky gifts: a free spin every hour, and more for a video or for gems. Each spin
// for gems raises the price of the next one; a free spin resets it.
#pragma once

#include <optional>

#include "game/activities/Prize.h"
#include "game/data/StoredTimer.h"

struct LuckyGifts {
    enum class Spin { free, gems, video };

    static constexpr StoredTimer freeSpin{"LuckyGifts_Free_Spin_Start_Time", 3600};
    // In the order of the reel's pictures, from its middle to the left.
    static constexpr Prize prizes[] = {{ResourceId::bucks, 3, 90},    {ResourceId::foods, 50, 80},
                                       {ResourceId::coins, 300, 100}, {ResourceId::bucks, 20, 10},
                                       {ResourceId::foods, 100, 50},  {ResourceId::coins, 1000, 70},
                                       {ResourceId::bucks, 8, 40}};

    static int getSpinOpenByGemsAmount();
    // Pays for the spin, grants a random prize, and adds it to the RewardQueue for the panel that shows it.
    // Returns the prize's index; empty when no spin was possible.
    static std::optional<int> spin(Spin kind);
};
