// A requirement of a fight challenge for the dragons in the team.
#pragma once

#include <string>
#include <string_view>
#include <vector>

class ProductData;

struct FightRequirement {
    enum Kind { star = 1, rarity, element, level };

    // "1-3;3-2,4" requires three stars or more, and element 2 or 4. A list of stars allows only these;
    // element or rarity 0 allows all. Skips invalid entries.
    static std::vector<FightRequirement> listOf(std::string_view text);
    // If several requirements are of the same kind, the last one counts; unknown kinds are ignored.
    static bool allMet(const std::vector<FightRequirement>& list, const ProductData& dragon);

    bool isKnown() const { return kind >= star && kind <= level; }
    bool isMetBy(const ProductData& dragon) const;
    // Translated: "Fire,Air or Water".
    std::string valuesInWords() const;

    int kind = 0;
    std::vector<int> values;
};
