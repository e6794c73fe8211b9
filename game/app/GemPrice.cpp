#include "game/app/GemPrice.h"

#include "game/data/Resources.h"

ResourceList getBucksOnlyPrice(ResourceList price, int gems) {
    for (auto& entry : price)
        if (entry.first == ResourceId::coins) entry = {ResourceId::bucks, gems};
    std::erase_if(price, [](const auto& entry) { return entry.second == 0; });
    return price;
}
