// A prize of the boards, which can be chosen at random by weight.
#pragma once

#include <span>
#include <string>

#include "game/data/Resources.h"
#include "game/data/Trade.h"

struct Prize {
    int resource = 0, amount = 0;
    int weight = 0;  // unused if the prize isn't chosen at random

    // Multiplies coins and food by the factor; gems stay the same.
    Prize grownBy(int factor) const;
    // Earned gems are logged under this name; other resources, and gems without a name, aren't logged.
    // `writes` are saved in the same transaction.
    [[nodiscard]] bool grant(const std::string& logName = "", const Trade::Writes& writes = {}) const;
};

// Returns the index of a random prize, chosen by weight. The first prize is slightly more likely than its
// weight, the last slightly less. 0 when all weights are 0.
int randomIndexByWeight(std::span<const Prize> prizes);
