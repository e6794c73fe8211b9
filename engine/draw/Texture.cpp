#include "engine/draw/Texture.h"

#include <algorithm>
#include <vector>

#include "engine/core/Log.h"
#include "engine/draw/Textures.h"
#include "engine/files/Image.h"
#include "engine/platform/Graphics.h"

namespace engine {

namespace {

bool uploadsAtOnce = true;

bool isOpaque(const Image& image) {
    for (std::size_t alpha = 3; alpha < image.pixels.size(); alpha += 4)
        if (image.pixels[alpha] != 255) return false;
    return true;
}

// Rounded like the blending on the card, so that an opaque picture keeps its exact bytes.
std::vector<std::uint8_t> premultiplied(const Image& image) {
    std::vector<std::uint8_t> result(image.pixels);
    for (std::size_t i = 0; i < result.size(); i += 4) {
        const unsigned alpha = result[i + 3];
        if (alpha == 255) continue;
        for (std::size_t channel = i; channel < i + 3; ++channel)
            result[channel] = multiplied(result[channel], alpha);
    }
    return result;
}

}  // namespace

void Textures::uploadOnlyWhenDrawn() {
    uploadsAtOnce = false;
}

Texture::Texture() = default;

Texture::~Texture() {
    leaveCard();
}

Texture* Texture::fromImage(std::shared_ptr<Image> image) {
    return make<Texture>(std::move(image));
}

bool Texture::init(std::shared_ptr<Image> source, std::string_view path) {
    if (!source || source->width <= 0 || source->height <= 0) return false;
    image = std::move(source);
    file = path;
    pixels = {static_cast<float>(image->width), static_cast<float>(image->height)};
    isStandIn = false;
    if (uploadsAtOnce && Graphics::ready()) upload();
    return true;
}

const Texture::Place& Texture::place() const {
    if (changed || context != Graphics::context()) upload();
    return onCard;
}

void Texture::upload() const {
    if (context != Graphics::context()) {
        onCard = {};
        shared = {};
    }
    context = Graphics::context();
    changed = false;
    if (!image && !file.empty())
        if (auto again = Image::read(file)) image = std::make_shared<Image>(std::move(*again));
    const int width = static_cast<int>(pixels.width), height = static_cast<int>(pixels.height);
    if (!image || image->width != width || image->height != height) return;

    // An opaque picture needs no copy, which for a large one would take much of a frame.
    const std::shared_ptr<const Image> source = image;
    const auto copy = isOpaque(*source) ? std::vector<std::uint8_t>{} : premultiplied(*source);
    const std::vector<std::uint8_t>& bytes = copy.empty() ? source->pixels : copy;
    covered = Coverage(bytes.data(), width, height);
    if (!file.empty()) image = nullptr;
    if (Atlas::takes(width, height)) {
        if (shared.texture)
            Atlas::write(shared, bytes.data(), Atlas::Border::edge);
        else
            shared = Atlas::add(width, height, bytes.data(), Atlas::Border::edge);
        constexpr float unit = 1.f / Atlas::pageSize;
        onCard = {shared.texture,
                  Vec2{static_cast<float>(shared.spot.x), static_cast<float>(shared.spot.y)} * unit,
                  {unit, unit}};
        return;
    }
    if (std::max(width, height) > Graphics::largestTexture()) {
        logLine("The graphics card takes no picture of {} x {}: {}", width, height, file);
        return;
    }
    if (!onCard.texture) onCard.texture = Graphics::makeTexture(width, height);
    onCard.pixel = {1.f / static_cast<float>(width), 1.f / static_cast<float>(height)};
    Graphics::writeTexture(onCard.texture, 0, 0, width, height, bytes.data());
}

void Texture::leaveCard() const {
    if (context == 0 || context != Graphics::context()) return;
    if (shared.texture)
        Atlas::remove(shared);
    else if (onCard.texture)
        Graphics::freeTexture(onCard.texture);
}

}  // namespace engine
