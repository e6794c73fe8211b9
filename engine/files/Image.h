// A decoded picture in memory: RGBA with one byte for each channel, rows from the top. Colours are never
// premultiplied by alpha or corrected. Usable on worker threads.
#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

namespace engine {

// The pixels of a picture that react to touches: those whose four bytes are all non-zero.
class HitMask {
public:
    HitMask() = default;
    HitMask(int width, int height, const std::vector<std::uint8_t>& pixels);

    // `x` and `y` count from the top left. False outside the picture, and always when the picture is missing.
    bool isSolid(int x, int y) const;

    int width = 0;
    int height = 0;

private:
    std::vector<bool> solidPixels;
};

class Image {
public:
    Image() = default;
    Image(int width, int height);  // creates a transparent picture

    // Reads PNG or JPEG, recognised by content. Empty for a missing, broken or unreasonably large picture.
    static std::optional<Image> read(std::string_view path);
    // For callers that need only `width` and `height`. Faster than read, because it usually reads only the
    // file's header; then `pixels` is empty.
    static std::optional<Image> measure(std::string_view path);
    static std::optional<Image> decode(const std::uint8_t* bytes, std::size_t size);

    bool writePng(std::string_view path) const;

    // Returns the hit mask of the picture file, cached until the file changes; never null.
    static std::shared_ptr<const HitMask> hitMask(std::string_view path);

    std::uint8_t* pixel(int x, int y) { return &pixels[4 * (x + std::size_t(width) * y)]; }
    const std::uint8_t* pixel(int x, int y) const { return &pixels[4 * (x + std::size_t(width) * y)]; }

    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels;  // the pixel at x, y has 4 bytes, from index 4 * (x + width * y)
};

}  // namespace engine
