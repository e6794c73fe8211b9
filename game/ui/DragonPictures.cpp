#include "game/ui/DragonPictures.h"

#include "game/app/Constants.h"
#include "game/app/GameFiles.h"
#include "game/app/TagManager.h"
#include "game/data/DBMyProduct.h"
#include "game/ui/DragonLooks.h"

namespace {

// The folder of a packaged figure ends with "/", that of a downloaded one doesn't.
std::string fileOf(int productId, const std::string& name) {
    const std::string folder = directoryForProduct(productId);
    return folder + (folder.ends_with('/') ? "" : "/") + name;
}

std::string iconOf(int productId, const std::string& age) {
    if (productId == 0) return imagesButtonPath + "btn-league.png";
    return fileOf(productId, "i" + std::to_string(productId) + age + ".png");
}

}  // namespace

int DragonPictures::productLevel(const DBMyProduct& dragon) {
    return dragon.my_level;
}

int DragonPictures::productAgeLevel(int level) {
    return DragonAge::atLevel(level, TagManager::getAdultAgeLevelOf(nullptr),
                              TagManager::getLegendaryAgeLevelOf(nullptr));
}

std::string DragonPictures::prductAgeSuffix(int level) {
    const int age = productAgeLevel(level);
    return age == DragonAge::young ? "a" : age == DragonAge::adult ? "b" : "c";
}

std::string DragonPictures::productIcon(int productId) {
    return iconOf(productId, "b");
}

std::string DragonPictures::productIcon(int productId, int level) {
    return iconOf(productId, prductAgeSuffix(level));
}

std::string DragonPictures::productIcon(const DBMyProduct& dragon) {
    return productIcon(dragon.productid, productLevel(dragon));
}

std::string DragonPictures::eggImageName(int productId) {
    const std::string egg = fileOf(productId, std::to_string(productId) + "-egg.png");
    return isFileExists(egg) ? egg : eggsPath + "default-egg.png";
}
