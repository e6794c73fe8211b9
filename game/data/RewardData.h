// A resource list ("1,500;3,10") in numbers, for panels that show it. It grants nothing.
// The amount of the last entry of its kind counts; what is no food, gem or experience counts as coins.
// Its functions are the one reader and the one writer of such lists.
#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

class RewardData {
public:
    static RewardData create();
    static RewardData create(std::string_view list);

    using Pairs = std::vector<std::pair<int, int>>;  // of id and amount

    // The pairs in their order. Of an entry only the first two numbers count; one without them is left out.
    static Pairs resourceReward(std::string_view list);
    static std::string resourceList(const Pairs& pairs);
    static std::string resourceList(int resource, int amount) { return resourceList({{resource, amount}}); }
    static std::string joinedLists(std::string_view first, std::string_view second);

    int coins = 0;
    int foods = 0;
    int bucks = 0;
    int experience = 0;
};
