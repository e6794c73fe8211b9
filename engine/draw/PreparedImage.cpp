#include "engine/draw/PreparedImage.h"

#include <array>
#include <memory>
#include <mutex>
#include <unordered_map>
#include <utility>

#include "engine/core/Worker.h"

namespace engine {

namespace {

constexpr std::size_t readerThreads = 3;

bool isOpaque(const Image& image) {
    for (std::size_t alpha = 3; alpha < image.pixels.size(); alpha += 4)
        if (image.pixels[alpha] != 255) return false;
    return true;
}

Coverage coverageOf(const Image& image) {
    return {image.pixels.data(), image.width, image.height};
}

// Multiplies the colours by alpha, rounded like the blending on the GPU.
std::shared_ptr<const Image> premultiply(Image image) {
    std::uint8_t* const end = image.pixels.data() + image.pixels.size();
    for (std::uint8_t* pixel = image.pixels.data(); pixel != end; pixel += 4) {
        const unsigned alpha = pixel[3];
        if (alpha == 255) continue;
        for (int channel = 0; channel < 3; ++channel) pixel[channel] = multiplied(pixel[channel], alpha);
    }
    return std::make_shared<Image>(std::move(image));
}

// A file that is read once, by whichever thread needs it first.
class Reading {
public:
    explicit Reading(std::string path) : file(std::move(path)) {}

    void finish() {
        const std::lock_guard lock(mutex);
        if (std::exchange(isFinished, true)) return;
        if (auto image = Image::read(file)) picture.emplace(std::move(*image));
    }
    std::optional<PreparedImage> take() {
        finish();
        return std::move(picture);
    }

private:
    const std::string file;
    std::mutex mutex;
    bool isFinished = false;
    std::optional<PreparedImage> picture;
};

using Readings = std::unordered_map<const Texture*, std::shared_ptr<Reading>>;

// Never destroyed: textures in static caches are destroyed after everything else.
Readings& readings() {
    static Readings* const all = std::make_unique<Readings>().release();
    return *all;
}

Worker& nextReader() {
    static std::array<Worker, readerThreads> readers;
    static std::size_t turn = 0;
    return readers[turn++ % readers.size()];
}

}  // namespace

PreparedImage::PreparedImage(Image&& unmultiplied)
    : premultiplied(premultiply(std::move(unmultiplied))), coverage(coverageOf(*premultiplied)) {}

PreparedImage::PreparedImage(const std::shared_ptr<const Image>& unmultiplied)
    : premultiplied(isOpaque(*unmultiplied) ? unmultiplied : premultiply(*unmultiplied)),
      coverage(coverageOf(*unmultiplied)) {}

void PreparedImage::readAhead(const Texture& owner, const std::string& file) {
    const auto reading = readings()[&owner] = std::make_shared<Reading>(file);
    nextReader().run([wanted = std::weak_ptr(reading)] {
        if (const auto stillWanted = wanted.lock()) stillWanted->finish();
    });
}

std::optional<PreparedImage> PreparedImage::take(const Texture& owner, const std::string& file) {
    const auto reading = readings().extract(&owner);
    return reading ? reading.mapped()->take() : Reading(file).take();
}

void PreparedImage::forget(const Texture& owner) {
    readings().erase(&owner);
}

}  // namespace engine
