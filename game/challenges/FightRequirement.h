// One thing that a fight challenge asks of the dragons in the team.
#pragma once

#include <string>
#include <string_view>
#include <vector>

class ProductData;

struct FightRequirement {
    enum Kind { star = 1, rarity, element, level };

    // "1-3;3-2,4" asks for three stars or more, and for element 2 or 4. Entries of another form are left out.
    static std::vector<FightRequirement> listOf(std::string_view text);
    // Of several of one kind the last counts; unknown kinds ask nothing.
    static bool allMet(const std::vector<FightRequirement>& list, const ProductData& dragon);

    bool isKnown() const { return kind >= star && kind <= level; }
    bool isMetBy(const ProductData& dragon) const;
    // In the player's language: "Fire,Air or Water".
    std::string valuesInWords() const;

    int kind = 0;
    std::vector<int> values;
};
