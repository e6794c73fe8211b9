// The picture formats behind Image. Each gives straight RGBA and refuses what is broken, cut off or too large.
#pragma once

#include <cstddef>
#include <cstdint>
#include <optional>
#include <vector>

#include "engine/files/Image.h"

namespace engine {

// A file of a few bytes can claim any size; nothing in the game comes near this.
inline bool isReasonablePictureSize(std::size_t width, std::size_t height) {
    return width > 0 && height > 0 && width <= 16384 && height <= 16384 && width * height <= 32u << 20;
}

enum class Decoding { whole, sizeOnly };

bool isPng(const std::uint8_t* bytes, std::size_t size);
std::optional<Image> decodePng(const std::uint8_t* bytes, std::size_t size,
                               Decoding extent = Decoding::whole);
// The same for 8-bit RGBA without interlace, as the packaged pictures are, in a third of the time. Nothing for any other or broken
// file, which is left to decodePng.
std::optional<Image> decodePlainPng(const std::uint8_t* bytes, std::size_t size);
std::vector<std::uint8_t> encodePng(const Image& image);  // empty when it fails

bool isJpeg(const std::uint8_t* bytes, std::size_t size);
std::optional<Image> decodeJpeg(const std::uint8_t* bytes, std::size_t size,
                                Decoding extent = Decoding::whole);

}  // namespace engine
