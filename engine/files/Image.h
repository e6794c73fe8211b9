// A decoded picture in memory: straight RGBA bytes exactly as in the file, rows from the top. Never
// premultiplied or colour-managed. Usable on worker threads.
#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

namespace engine {

// Which pixels of a picture react to touches: those whose four bytes are all non-zero.
class HitMask {
public:
    HitMask() = default;
    HitMask(int width, int height, const std::vector<std::uint8_t>& pixels);

    // `x` and `y` count from the top left. False outside the picture and for a missing one.
    bool isSolid(int x, int y) const;

    int width = 0;
    int height = 0;

private:
    std::vector<bool> solid;
};

class Image {
public:
    Image() = default;
    Image(int width, int height);  // creates a transparent picture

    // Reads PNG or JPEG, recognised by content. Empty for a missing, broken or unreasonably large picture.
    static std::optional<Image> read(std::string_view path);
    // Reads only width and height from the file's header; `pixels` stays empty.
    static std::optional<Image> measure(std::string_view path);
    static std::optional<Image> decode(const std::uint8_t* bytes, std::size_t size);

    bool writePng(std::string_view path) const;

    // Cached by path until the file changes; never null.
    static std::shared_ptr<const HitMask> hitMask(std::string_view path);

    std::uint8_t* pixel(int x, int y) { return &pixels[4 * (x + std::size_t(width) * y)]; }
    const std::uint8_t* pixel(int x, int y) const { return &pixels[4 * (x + std::size_t(width) * y)]; }

    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels;  // 4 bytes at 4 * (x + width * y)
};

}  // namespace engine
