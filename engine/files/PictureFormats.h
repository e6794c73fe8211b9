// The file formats that Image supports. Decoders return RGBA that isn't premultiplied, and nothing for broken
// and oversized files.
#pragma once

#include <cstddef>
#include <cstdint>
#include <optional>
#include <vector>

#include "engine/files/Image.h"

namespace engine {

// Refuses sizes that need too much memory, because even a tiny file can claim any size. All pictures of the
// game are much smaller.
inline bool isReasonablePictureSize(std::size_t width, std::size_t height) {
    return width > 0 && height > 0 && width <= 16384 && height <= 16384 && width * height <= 32u << 20;
}

enum class Decoding { whole, sizeOnly };

bool isPng(const std::uint8_t* bytes, std::size_t size);
std::optional<Image> decodePng(const std::uint8_t* bytes, std::size_t size,
                               Decoding decoding = Decoding::whole);
// Called first by decodePng, because it needs only a third of libpng's time. Decodes only non-interlaced
// 8-bit RGBA, the format of the packaged pictures; returns nothing for other formats and broken files.
std::optional<Image> decodePlainPng(const std::uint8_t* bytes, std::size_t size);
std::vector<std::uint8_t> encodePng(const Image& image);  // empty on failure

bool isJpeg(const std::uint8_t* bytes, std::size_t size);
std::optional<Image> decodeJpeg(const std::uint8_t* bytes, std::size_t size,
                                Decoding decoding = Decoding::whole);

}  // namespace engine
