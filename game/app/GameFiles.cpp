#include "game/app/GameFiles.h"

#include "engine/core/Numbers.h"
#include "engine/draw/Textures.h"
#include "engine/files/Files.h"
#include "engine/files/PropertyList.h"
#include "game/app/Constants.h"

bool isFileExists(std::string_view path) {
    return engine::Files::exists(path);
}

bool isImageExistInProject(std::string_view path) {
    return engine::Files::exists(path);
}

std::string directoryForProduct(int kindId) {
    const std::string id = std::to_string(kindId);
    const std::string packaged = skeletalAnimationAnimalPath + id + "/";
    return isFileExists(packaged + id + "a.png") ? packaged : documentDirectoryForProduct(kindId);
}

std::string documentDirectoryForProduct(int kindId) {
    return engine::Files::writableFolder() + std::to_string(kindId);
}

engine::Rect getRectForPngImage(std::string_view frameName, std::string_view listPath) {
    const std::string frame = engine::PropertyList::read(listPath)["frames"][frameName]["frame"].asText();
    const std::vector<double> numbers = engine::splitNumbers(frame, "{,}");
    if (numbers.size() < 4) return {};
    const auto number = [&](size_t i) { return static_cast<float>(numbers[i]); };
    return {number(0), number(1), number(2), number(3)};
}

void cacheImages(const std::string& path, std::function<void(bool)> done) {
    if (!isFileExists(path)) {
        done(true);
        return;
    }
    engine::Textures::loadAsync(path, [done = std::move(done)](engine::Texture*) { done(true); });
}
