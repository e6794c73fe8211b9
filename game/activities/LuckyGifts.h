// The rules of the lucky gifts: a free spin every hour, and more for a video or for gems, each of those dearer than the
// last.
#pragma once

#include <optional>

#include "game/activities/Prize.h"
#include "game/data/StoredTimer.h"

struct LuckyGifts {
    enum class Spin { free, gems, video };

    static constexpr StoredTimer freeSpin{"LuckyGifts_Free_Spin_Start_Time", 3600};
    // The reel's pictures show these.
    static constexpr Prize prizes[] = {{ResourceId::bucks, 3, 90},    {ResourceId::foods, 50, 80},
                                       {ResourceId::coins, 300, 100}, {ResourceId::bucks, 20, 10},
                                       {ResourceId::foods, 100, 50},  {ResourceId::coins, 1000, 70},
                                       {ResourceId::bucks, 8, 40}};

    static int getSpinOpenByGemsAmount();
    // Takes what the spin costs, draws a prize, pays it and queues it for the panel that shows it. Gives its position, or
    // nothing when there was no spin.
    static std::optional<int> spin(Spin kind);
};
