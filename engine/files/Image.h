// A picture on the processor's side: straight RGBA bytes, exactly as the file has them, rows from the top.
// Nothing is premultiplied, colour-managed or shared between two images. Usable on worker threads.
#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

namespace engine {

// Which pixels of a picture can be hit by a finger: those whose four bytes are all non-zero.
class HitMask {
public:
    HitMask() = default;
    HitMask(int width, int height, const std::vector<std::uint8_t>& pixels);

    // Counted from the top left. Nothing is solid outside the picture or in a missing one.
    bool isSolid(int x, int y) const;

    int width = 0;
    int height = 0;

private:
    std::vector<bool> solid;
};

class Image {
public:
    Image() = default;
    Image(int width, int height);  // transparent

    // PNG or JPEG, told apart by content. Nothing for a missing, broken or unreasonably large picture.
    static std::optional<Image> read(std::string_view path);
    // Only width and height, from the head of the file; the pixels stay empty.
    static std::optional<Image> measure(std::string_view path);
    static std::optional<Image> decode(const std::uint8_t* bytes, std::size_t size);

    bool writePng(std::string_view path) const;

    // Kept by path until the file changes; never null.
    static std::shared_ptr<const HitMask> hitMask(std::string_view path);

    std::uint8_t* pixel(int x, int y) { return &pixels[4 * (x + std::size_t(width) * y)]; }
    const std::uint8_t* pixel(int x, int y) const { return &pixels[4 * (x + std::size_t(width) * y)]; }

    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels;  // 4 bytes at 4 * (x + width * y)
};

}  // namespace engine
