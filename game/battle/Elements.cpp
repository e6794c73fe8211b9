#include "game/battle/Elements.h"

#include "game/data/DBProductsLandInfo.h"

std::string Elements::nameOfElement(int element) {
    constexpr const char* names[count] = {"Water", "Fire", "Nature", "Air", "Earth", "Electric",
                                          "Magic", "Moon", "Sun",    "War", "King",  "Legendary"};
    return element >= 1 && element <= count ? names[element - 1] : "";
}

std::string Elements::nameOfElement(const DBProductsLandInfo& habitat) {
    const std::string name = nameOfElement(habitat.element);
    return name.empty() ? habitat.name : name + " Habitat";
}
