#include "engine/files/Image.h"

#include <array>
#include <fstream>

#include "engine/core/Log.h"
#include "engine/files/FileCache.h"
#include "engine/files/Files.h"
#include "engine/files/PictureFormats.h"

namespace engine {

namespace {
constexpr std::size_t headSize = 2048;  // in bytes; contains the size of most pictures
}

HitMask::HitMask(int maskWidth, int maskHeight, const std::vector<std::uint8_t>& pixels)
    : width(maskWidth), height(maskHeight), solidPixels(pixels.size() / 4) {
    for (std::size_t i = 0; i < solidPixels.size(); ++i) {
        const std::uint8_t* pixel = &pixels[4 * i];
        solidPixels[i] = pixel[0] && pixel[1] && pixel[2] && pixel[3];
    }
}

bool HitMask::isSolid(int x, int y) const {
    return x >= 0 && y >= 0 && x < width && y < height && solidPixels[x + std::size_t(width) * y];
}

Image::Image(int imageWidth, int imageHeight)
    : width(imageWidth), height(imageHeight), pixels(std::size_t{4} * imageWidth * imageHeight) {}

std::optional<Image> Image::read(std::string_view path) {
    const std::vector<std::uint8_t> bytes = Files::readBytes(path);
    return decode(bytes.data(), bytes.size());
}

std::optional<Image> Image::measure(std::string_view path) {
    std::array<std::uint8_t, headSize> head{};
    std::ifstream file(Files::pathToRead(path), std::ios::binary);
    file.read(reinterpret_cast<char*>(head.data()), head.size());
    const auto size = static_cast<std::size_t>(file.gcount());
    std::optional<Image> measured;
    if (isPng(head.data(), size)) measured = decodePng(head.data(), size, Decoding::sizeOnly);
    if (isJpeg(head.data(), size)) measured = decodeJpeg(head.data(), size, Decoding::sizeOnly);
    return measured ? measured : read(path);  // because the header may be longer than headSize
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
            logMissing("picture", file);
            return std::make_shared<const HitMask>();
        }
        return std::make_shared<const HitMask>(image->width, image->height, image->pixels);
    });
}

}  // namespace engine
