#include "engine/draw/Texture.h"

#include <algorithm>
#include <utility>

#include "engine/core/Log.h"
#include "engine/draw/PreparedImage.h"
#include "engine/draw/Textures.h"
#include "engine/files/Image.h"
#include "engine/platform/Graphics.h"

namespace engine {

namespace {

bool backgroundDecoding = true;

// Returns the image that the texture holds in memory, or else reads its file. An image that came from a file
// is no longer held afterwards, because it can be read again.
std::optional<PreparedImage> pictureFor(const Texture& texture, const std::string& file,
                                        std::shared_ptr<Image>& held) {
    if (file.empty()) return held ? std::optional(PreparedImage(held)) : std::nullopt;
    if (const auto read = std::exchange(held, nullptr)) return PreparedImage(std::move(*read));
    auto picture = PreparedImage::take(texture, file);
    if (!picture) logMissing("picture", file);
    return picture;
}

}  // namespace

void Textures::setBackgroundDecoding(bool on) {
    backgroundDecoding = on;
}

bool Textures::decodesInBackground() {
    return backgroundDecoding;
}

Texture::Texture() = default;

Texture::~Texture() {
    PreparedImage::forget(*this);
    releaseFromGpu();
}

Texture* Texture::fromImage(std::shared_ptr<Image> image) {
    return make<Texture>(std::move(image));
}

// With a path, the image may have only a size and no pixels.
bool Texture::init(std::shared_ptr<Image> source, std::string_view path) {
    if (!source || source->width <= 0 || source->height <= 0) return false;
    file = path;
    pixels = {static_cast<float>(source->width), static_cast<float>(source->height)};
    if (!source->pixels.empty()) image = std::move(source);
    isPlaceholder = false;
    if (backgroundDecoding && !image) PreparedImage::readAhead(*this, file);
    if (backgroundDecoding && image && Graphics::ready()) upload();
    return true;
}

const Texture::Place& Texture::place() const {
    if (changed || context != Graphics::context()) upload();
    return gpuPlace;
}

void Texture::upload() const {
    if (context != Graphics::context()) {
        gpuPlace = {};
        atlasPlace = {};
    }
    context = Graphics::context();
    changed = false;
    auto picture = pictureFor(*this, file, image);
    const int width = static_cast<int>(pixels.width), height = static_cast<int>(pixels.height);
    if (!picture || picture->premultiplied->width != width || picture->premultiplied->height != height)
        return;

    const std::vector<std::uint8_t>& bytes = picture->premultiplied->pixels;
    covered = std::move(picture->coverage);
    if (Atlas::fits(width, height)) {
        if (atlasPlace.texture)
            Atlas::write(atlasPlace, bytes.data(), Atlas::Border::edge);
        else
            atlasPlace = Atlas::add(width, height, bytes.data(), Atlas::Border::edge);
        constexpr float unit = 1.f / Atlas::pageSize;
        gpuPlace = {atlasPlace.texture,
                    Vec2{static_cast<float>(atlasPlace.spot.x), static_cast<float>(atlasPlace.spot.y)} * unit,
                    {unit, unit}};
        return;
    }
    if (std::max(width, height) > Graphics::largestTexture()) {
        logLine("The graphics card takes no picture of {} x {}: {}", width, height, file);
        return;
    }
    if (!gpuPlace.texture) gpuPlace.texture = Graphics::makeTexture(width, height);
    gpuPlace.pixel = {1.f / static_cast<float>(width), 1.f / static_cast<float>(height)};
    Graphics::writeTexture(gpuPlace.texture, 0, 0, width, height, bytes.data());
}

void Texture::releaseFromGpu() const {
    if (context == 0 || context != Graphics::context()) return;
    if (atlasPlace.texture)
        Atlas::remove(atlasPlace);
    else if (gpuPlace.texture)
        Graphics::freeTexture(gpuPlace.texture);
}

}  // namespace engine
