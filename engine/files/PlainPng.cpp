#include <libdeflate.h>

#include <cstring>
#include <memory>
#include <string_view>

#include "engine/files/PictureFormats.h"

namespace engine {
namespace {

using Bytes = std::vector<std::uint8_t>;

// Sizes in bytes. Each chunk has a head (length and name), its data and a checksum; the first is the header.
constexpr std::size_t signatureSize = 8, chunkHeadSize = 8, checksumSize = 4, headerSize = 13, pixelSize = 4;
constexpr std::uint8_t eightBitRgba[] = {8, 6, 0, 0, 0};  // the header's bytes after width and height

std::size_t numberAt(const std::uint8_t* bytes) {
    return std::size_t{bytes[0]} << 24 | bytes[1] << 16 | bytes[2] << 8 | bytes[3];
}

// Joins the compressed data of all IDAT chunks. Empty when the file is truncated.
Bytes packedPixels(const std::uint8_t* bytes, std::size_t size) {
    Bytes packed;
    for (std::size_t at = signatureSize; size - at >= chunkHeadSize + checksumSize;) {
        const std::size_t length = numberAt(bytes + at);
        const std::string_view name(reinterpret_cast<const char*>(bytes + at + 4), 4);
        at += chunkHeadSize;
        if (length > size - at - checksumSize) break;
        if (name == "IEND") return packed;
        if (name == "IDAT") packed.insert(packed.end(), bytes + at, bytes + at + length);
        at += length + checksumSize;
    }
    return {};
}

int paethPredictor(int left, int above, int corner) {
    const int toLeft = std::abs(above - corner), toAbove = std::abs(left - corner),
              toCorner = std::abs(left + above - 2 * corner);
    if (toLeft <= toAbove && toLeft <= toCorner) return left;
    return toAbove <= toCorner ? above : corner;
}

// Undoes the PNG filter of a row. `target` may overlap with `row` if it begins first.
bool restoreRow(int filter, const std::uint8_t* row, const std::uint8_t* above, std::uint8_t* target,
                std::size_t rowSize) {
    const auto restore = [&](auto predict) {
        for (std::size_t i = 0; i < pixelSize; ++i)
            target[i] = static_cast<std::uint8_t>(row[i] + predict(0, above[i], 0));
        for (std::size_t i = pixelSize; i < rowSize; ++i)
            target[i] = static_cast<std::uint8_t>(
                row[i] + predict(target[i - pixelSize], above[i], above[i - pixelSize]));
        return true;
    };
    switch (filter) {
        case 0:
            std::memmove(target, row, rowSize);
            return true;
        case 1:
            return restore([](int left, int, int) { return left; });
        case 2:
            return restore([](int, int up, int) { return up; });
        case 3:
            return restore([](int left, int up, int) { return (left + up) / 2; });
        case 4:
            return restore(paethPredictor);
        default:
            return false;
    }
}

}  // namespace

std::optional<Image> decodePlainPng(const std::uint8_t* bytes, std::size_t size) {
    const std::uint8_t* const header = bytes + signatureSize + chunkHeadSize;
    if (size < signatureSize + chunkHeadSize + headerSize || std::memcmp(header - 4, "IHDR", 4) != 0 ||
        std::memcmp(header + 8, eightBitRgba, sizeof eightBitRgba) != 0)
        return {};
    const std::size_t width = numberAt(header), height = numberAt(header + 4), rowSize = pixelSize * width;
    if (!isReasonablePictureSize(width, height)) return {};

    const Bytes packed = packedPixels(bytes, size);
    const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> unpacker(
        libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
    Image image;
    image.width = static_cast<int>(width);
    image.height = static_cast<int>(height);
    Bytes& pixels = image.pixels;
    pixels.resize((rowSize + 1) * height);  // each row begins with its filter type
    if (!unpacker || libdeflate_zlib_decompress(unpacker.get(), packed.data(), packed.size(), pixels.data(),
                                                pixels.size(), nullptr) != LIBDEFLATE_SUCCESS)
        return {};

    const Bytes zeroRow(rowSize);  // the filters' row above the first one
    const std::uint8_t* above = zeroRow.data();
    for (std::size_t y = 0; y < height; ++y) {
        const std::uint8_t* const row = &pixels[(rowSize + 1) * y];
        std::uint8_t* const target = &pixels[rowSize * y];
        if (!restoreRow(row[0], row + 1, above, target, rowSize)) return {};
        above = target;
    }
    pixels.resize(rowSize * height);
    return image;
}

}  // namespace engine
