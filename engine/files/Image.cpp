#include "engine/files/Image.h"

#include "engine/core/Log.h"
#include "engine/files/FileCache.h"
#include "engine/files/Files.h"
#include "engine/files/PictureFormats.h"

namespace engine {

HitMask::HitMask(int maskWidth, int maskHeight, const std::vector<std::uint8_t>& pixels)
    : width(maskWidth), height(maskHeight), solid(pixels.size() / 4) {
    for (std::size_t i = 0; i < solid.size(); ++i) {
        const std::uint8_t* pixel = &pixels[4 * i];
        solid[i] = pixel[0] && pixel[1] && pixel[2] && pixel[3];
    }
}

bool HitMask::isSolid(int x, int y) const {
    return x >= 0 && y >= 0 && x < width && y < height && solid[x + std::size_t(width) * y];
}

Image::Image(int imageWidth, int imageHeight)
    : width(imageWidth), height(imageHeight), pixels(std::size_t{4} * imageWidth * imageHeight) {}

std::optional<Image> Image::read(std::string_view path) {
    const std::vector<std::uint8_t> bytes = Files::readBytes(path);
    return decode(bytes.data(), bytes.size());
}

std::optional<Image> Image::decode(const std::uint8_t* bytes, std::size_t size) {
    if (isPng(bytes, size)) return decodePng(bytes, size);
    if (isJpeg(bytes, size)) return decodeJpeg(bytes, size);
    return {};
}

bool Image::writePng(std::string_view path) const {
    const std::vector<std::uint8_t> bytes = encodePng(*this);
    return !bytes.empty() && Files::write(path, bytes);
}

std::shared_ptr<const HitMask> Image::hitMask(std::string_view path) {
    static FileCache<HitMask> cache;
    return cache.get(Files::pathToRead(path), [](const std::string& file) {
        const std::optional<Image> image = read(file);
        if (!image) {
            logOnce("hit mask " + file, "Missing or broken picture {}", file);
            return std::make_shared<const HitMask>();
        }
        return std::make_shared<const HitMask>(image->width, image->height, image->pixels);
    });
}

}  // namespace engine
