// The twelve elements of dragons and habitats.
#pragma once

#include <string>

class DBProductsLandInfo;

struct Elements {
    static constexpr int count = 12;

    static std::string nameOfElement(int element);                        // empty for what is none
    static std::string nameOfElement(const DBProductsLandInfo& habitat);  // "Fire Habitat"
};
