// What the boards give, and the chance by which they choose it.
#pragma once

#include <algorithm>
#include <span>
#include <string>
#include <vector>

#include "engine/core/Random.h"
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

// The position of one of them, each as likely as its weight. 0 when there is none.
int drawByWeight(std::span<const Prize> prizes);

template <class Item>
void shuffleItems(std::vector<Item>& items) {
    const int last = static_cast<int>(items.size()) - 1;
    for (int i = 0; i < last; ++i) std::swap(items[i], items[engine::Random::between(i, last)]);
}
