// Which picture shows a dragon, its portrait or its egg, by its kind and level.
#pragma once

#include <string>

class DBMyProduct;

struct DragonPictures {
    static int productLevel(const DBMyProduct& dragon);
    // 1 young, 4 adult, 7 legendary.
    static int productAgeLevel(int level);
    static int productAgeLevel(const DBMyProduct& dragon) { return productAgeLevel(productLevel(dragon)); }
    static std::string prductAgeSuffix(int level);  // "a", "b", "c"

    // An adult's head; the plain team picture for kind 0.
    static std::string productIcon(int productId);
    static std::string productIcon(int productId, int level);
    static std::string productIcon(const DBMyProduct& dragon);
    static std::string eggImageName(int productId);
};
