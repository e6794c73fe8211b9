#include "game/app/GemPrice.h"

#include "engine/core/Numbers.h"
#include "game/app/Texts.h"

std::string getBucksOnlyPrice(std::string_view priceList, int gems) {
    constexpr int coins = 1;
    constexpr int bucks = 3;
    std::string result;
    for (const std::string& entry : componentsSeparatedByString(priceList, ";")) {
        const auto pair = componentsSeparatedByString(entry, ",");
        if (pair.size() != 2) continue;
        const int id = engine::toInt(pair[0]);
        const int amount = id == coins ? gems : engine::toInt(pair[1]);
        if (amount == 0) continue;
        if (!result.empty()) result += ';';
        result += std::to_string(id == coins ? bucks : id) + ',' + std::to_string(amount);
    }
    return result;
}
