// Finds a dragon's portrait and egg picture by its kind, and its age by its level.
#pragma once

#include <string>

class DBMyProduct;

struct DragonPictures {
    static int productLevel(const DBMyProduct& dragon);
    // Returns one of the values of DragonAge.
    static int productAgeLevel(int level);
    static int productAgeLevel(const DBMyProduct& dragon) { return productAgeLevel(productLevel(dragon)); }
    static std::string prductAgeSuffix(int level);  // "a" for young, "b" for adult, "c" for legendary

    // Portrait of the adult dragon; for kind 0 a grey silhouette.
    static std::string productIcon(int productId);
    static std::string productIcon(int productId, int level);
    static std::string productIcon(const DBMyProduct& dragon);
    static std::string eggImageName(int productId);
};
