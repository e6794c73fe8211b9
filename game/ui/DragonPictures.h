// Finds the picture, portrait or egg picture of a dragon by kind and level.
#pragma once

#include <string>

class DBMyProduct;

struct DragonPictures {
    static int productLevel(const DBMyProduct& dragon);
    // Returns 1 for young, 4 for adult, 7 for legendary.
    static int productAgeLevel(int level);
    static int productAgeLevel(const DBMyProduct& dragon) { return productAgeLevel(productLevel(dragon)); }
    static std::string prductAgeSuffix(int level);  // "a", "b", "c"

    // Portrait of an adult; the plain team picture for kind 0.
    static std::string productIcon(int productId);
    static std::string productIcon(int productId, int level);
    static std::string productIcon(const DBMyProduct& dragon);
    static std::string eggImageName(int productId);
};
