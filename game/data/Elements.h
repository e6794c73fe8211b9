// Elements, rarities and stars of dragon kinds: names, strength factors, probabilities and ids of their art.
#pragma once

#include <string>
#include <vector>

class DBProductInfo;
class DBProductsLandInfo;

struct Elements {
    static constexpr int count = 12;
    static constexpr bool isElement(int element) { return element >= 1 && element <= count; }
    static constexpr int numberofElement() { return count; }
    static constexpr int numberofRarity() { return 5; }
    static constexpr int numberofStar() { return 5; }

    // Empty for invalid elements and rarities.
    static std::string nameOfElement(int element);
    static std::string nameOfElement(const DBProductsLandInfo& habitat);  // "Fire Habitat"
    static std::string nameOfRarity(int rarity);
    static std::string getPackNameForProduct(int productId);

    // The mean of the strength factors of `element` and of the first element in a list such as "1,3".
    static double factorForElement(int element, const std::string& elements);
    static double rarityFactorForProduct(const DBProductInfo* kind);
    // The element with this rank by strength, from 1 for the weakest.
    static int elementIdForLevel(int rank);
    // The highest level among the player's dragons with this element; at least 5.
    static int maxLevelOfElement(int element);

    // A rarity is chosen by a random number from 1 to 150; each has its own range.
    static std::vector<int> lowHighRarityForType(int rarity);
    static std::string getProbabilityRangeOfRarity(int rarity);  // "16,40"
    static int rarityIypeForProbability(int value);
    static int getProductRarityfromProbality(int value) { return rarityIypeForProbability(value); }
    // The number of turns in a battle. Currently unused.
    static int getFightTurnfromRarityType(int rarity);
    static int getFightTurnfromProbality(int value);

    // Art of an element: its eggs, and the pedestal and glow below its dragons.
    static int candyIdForElementId(int element);
    static std::string eggNameForElementId(int element);
    static int SPProductStageIdForCandyElementId(int element);
    static int SPProductGlowIdForCandyElementId(int element);
    // The animated lights behind and in front of a dragon on a store card.
    static constexpr int InAppProductBGIdForElementId(int element) {
        return backLightsBase + (isElement(element) ? element : 1);
    }
    static constexpr int InAppProductGlowIdForElementId(int element) {
        static_assert(frontLightsBase + count <= backLightsBase);
        return frontLightsBase + (isElement(element) ? element : 1);
    }

    // Three dragon kinds whose elements are together as strong as the league requires.
    static std::vector<int> getProductLeagueFinish(int league);

private:
    // The figures of the lights are numbered: one of these numbers plus the element.
    static constexpr int frontLightsBase = 7700, backLightsBase = 7712;
};
