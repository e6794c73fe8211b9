// The twelve elements of dragons and habitats.
#pragma once

#include <string>

class DBProductsLandInfo;

struct Elements {
    static constexpr int count = 12;
    static constexpr bool isElement(int element) { return element >= 1 && element <= count; }

    // The moving lights behind and before a dragon on a store card.
    static constexpr int InAppProductBGIdForElementId(int element) {
        return isElement(element) ? 7712 + element : 7713;
    }
    static constexpr int InAppProductGlowIdForElementId(int element) {
        return isElement(element) ? 7700 + element : 7701;
    }

    static std::string nameOfElement(int element);                        // empty for what is none
    static std::string nameOfElement(const DBProductsLandInfo& habitat);  // "Fire Habitat"
};
