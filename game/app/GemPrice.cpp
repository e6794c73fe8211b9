#include "game/app/GemPrice.h"

#include "game/data/Resources.h"
#include "game/data/RewardData.h"

std::string getBucksOnlyPrice(std::string_view priceList, int gems) {
    auto pairs = RewardData::resourceReward(priceList);
    for (auto& [resource, amount] : pairs)
        if (resource == ResourceId::coins) {
            resource = ResourceId::bucks;
            amount = gems;
        }
    std::erase_if(pairs, [](const auto& pair) { return pair.second == 0; });
    return pairs.text();
}
