#include "game/challenges/FightRequirement.h"

#include <algorithm>
#include <map>

#include "game/app/LocalizationManager.h"
#include "game/challenges/NumberList.h"
#include "game/data/Elements.h"
#include "game/data/ProductData.h"

std::vector<FightRequirement> FightRequirement::listOf(std::string_view text) {
    std::vector<FightRequirement> list;
    for (const std::string& entry : componentsSeparatedByString(text, ";"))
        if (const auto parts = componentsSeparatedByString(entry, "-"); parts.size() == 2)
            list.push_back({engine::toInt(parts[0]), numberList(parts[1])});
    return list;
}

bool FightRequirement::allMet(const std::vector<FightRequirement>& list, const ProductData& dragon) {
    std::map<int, bool> met;
    for (const FightRequirement& each : list)
        if (each.isKnown()) met[each.kind] = each.isMetBy(dragon);
    return std::ranges::all_of(met, [](const auto& outcome) { return outcome.second; });
}

bool FightRequirement::isMetBy(const ProductData& dragon) const {
    const auto has = [this](int value) { return std::ranges::count(values, value) > 0; };
    const DBProductInfo& info = dragon.productInfo;
    switch (kind) {
        case star:
            return values.size() == 1 ? info.star >= values[0] : has(info.star);
        case rarity:
            return has(info.rarity) || has(0);
        case element:
            return has(info.element) || has(0);
        case level:
            return !values.empty() && dragon.myProduct.my_level >= values[0];
        default:
            return false;
    }
}

std::string FightRequirement::valuesInWords() const {
    std::string words;
    for (size_t i = 0; i < values.size(); ++i) {
        const std::string word = kind == rarity    ? localized(Elements::nameOfRarity(values[i]))
                                 : kind == element ? localized(Elements::nameOfElement(values[i]))
                                                   : std::to_string(values[i]);
        if (i == 0)
            words = word;
        else if (i + 1 == values.size())
            words = localized("%@ or %@", words, word);
        else
            words = localized("%@, %@", words, word);
    }
    return words;
}
