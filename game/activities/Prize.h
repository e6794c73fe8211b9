// What the boards give, and the chance by which they choose it.
#pragma once

#include <span>
#include <string>

#include "game/data/Resources.h"
#include "game/data/Trade.h"

struct Prize {
    int resource = 0, amount = 0;
    int weight = 0;  // where prizes are drawn

    // Coins and food grow with the player; gems don't.
    Prize grownBy(int factor) const;
    // Gems stand in the earn log under the name, if there is one.
    [[nodiscard]] bool grant(const std::string& logName = "", const Trade::Writes& writes = {}) const;
};

// The position of one of them, drawn by weight. The first has one chance more than its weight, the last one less.
// 0 when there is none.
int drawByWeight(std::span<const Prize> prizes);
