// A resource list ("1,500;3,10") in numbers, for panels that show it. It grants nothing.
// The amount of the last entry of its kind counts; what is no food, gem or experience counts as coins.
#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

class RewardData {
public:
    static RewardData create();
    static RewardData create(std::string_view list);

    // The pairs of id and amount in their order. Entries that are no pair are left out. Everything that reads a
    // resource list reads it here.
    static std::vector<std::pair<int, int>> resourceReward(std::string_view list);

    int coins = 0;
    int foods = 0;
    int bucks = 0;
    int experience = 0;
};
