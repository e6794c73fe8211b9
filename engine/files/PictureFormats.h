// The file formats behind Image. Decoders return straight RGBA; they refuse broken and oversized files.
#pragma once

#include <cstddef>
#include <cstdint>
#include <optional>
#include <vector>

#include "engine/files/Image.h"

namespace engine {

// A tiny file can claim any size; no picture of the game comes near this limit.
inline bool isReasonablePictureSize(std::size_t width, std::size_t height) {
    return width > 0 && height > 0 && width <= 16384 && height <= 16384 && width * height <= 32u << 20;
}

enum class Decoding { whole, sizeOnly };

bool isPng(const std::uint8_t* bytes, std::size_t size);
std::optional<Image> decodePng(const std::uint8_t* bytes, std::size_t size,
                               Decoding extent = Decoding::whole);
// A fast decoder for non-interlaced 8-bit RGBA, the format of the packaged pictures; takes a third of the
// time. Empty for all other and broken files, which are left to decodePng.
std::optional<Image> decodePlainPng(const std::uint8_t* bytes, std::size_t size);
std::vector<std::uint8_t> encodePng(const Image& image);  // empty on failure

bool isJpeg(const std::uint8_t* bytes, std::size_t size);
std::optional<Image> decodeJpeg(const std::uint8_t* bytes, std::size_t size,
                                Decoding extent = Decoding::whole);

}  // namespace engine
