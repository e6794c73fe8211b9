#include <png.h>
#include <zlib.h>

#include <csetjmp>
#include <cstring>

#include "engine/files/PictureFormats.h"

// libpng reports errors by longjmp. Functions that call setjmp must therefore have no local objects with
// destructors; their callers own them.

namespace engine {
namespace {

struct Source {
    const std::uint8_t* next;
    std::size_t left;
};

void readBytes(png_structp png, png_bytep target, png_size_t count) {
    auto* source = static_cast<Source*>(png_get_io_ptr(png));
    if (count > source->left) png_error(png, "end of file");
    std::memcpy(target, source->next, count);
    source->next += count;
    source->left -= count;
}

void writeBytes(png_structp png, png_bytep bytes, png_size_t count) {
    auto* target = static_cast<std::vector<std::uint8_t>*>(png_get_io_ptr(png));
    target->insert(target->end(), bytes, bytes + count);
}

void fail(png_structp png, png_const_charp) {
    png_longjmp(png, 1);
}
void ignore(png_structp, png_const_charp) {}

// Converts every format to 8-bit RGBA, without colour correction.
void convertToRgba(png_structp png, png_infop info) {
    const bool hasAlpha = (png_get_color_type(png, info) & PNG_COLOR_MASK_ALPHA) != 0 ||
                          png_get_valid(png, info, PNG_INFO_tRNS) != 0;
    png_set_expand(png);
    png_set_strip_16(png);
    png_set_gray_to_rgb(png);
    if (!hasAlpha) png_set_add_alpha(png, 0xff, PNG_FILLER_AFTER);
}

bool readPicture(png_structp png, png_infop info, Source& source, Decoding decoding, Image& image) {
    if (setjmp(png_jmpbuf(png))) return false;
    png_set_read_fn(png, &source, readBytes);
#ifdef PNG_IGNORE_ADLER32
    // The checksum of all pixel data is unnecessary, because each chunk has one.
    png_set_option(png, PNG_IGNORE_ADLER32, PNG_OPTION_ON);
#endif
    png_read_info(png, info);
    const png_uint_32 width = png_get_image_width(png, info);
    const png_uint_32 height = png_get_image_height(png, info);
    if (!isReasonablePictureSize(width, height)) return false;
    image.width = static_cast<int>(width);
    image.height = static_cast<int>(height);
    if (decoding == Decoding::sizeOnly) return true;
    convertToRgba(png, info);
    const int passes = png_set_interlace_handling(png);
    png_read_update_info(png, info);
    if (png_get_rowbytes(png, info) != std::size_t{4} * width) return false;
    image = Image(image.width, image.height);
    for (int pass = 0; pass < passes; ++pass) {
        for (int y = 0; y < image.height; ++y) png_read_row(png, image.pixel(0, y), nullptr);
    }
    png_read_end(png, nullptr);
    return true;
}

bool writePicture(png_structp png, png_infop info, const Image& image, std::vector<std::uint8_t>& target) {
    if (setjmp(png_jmpbuf(png))) return false;
    png_set_write_fn(png, &target, writeBytes, nullptr);
    png_set_IHDR(png, info, static_cast<png_uint_32>(image.width), static_cast<png_uint_32>(image.height), 8,
                 PNG_COLOR_TYPE_RGB_ALPHA, PNG_INTERLACE_NONE, PNG_COMPRESSION_TYPE_DEFAULT,
                 PNG_FILTER_TYPE_DEFAULT);
    // Several times faster than libpng's default, for somewhat larger files.
    png_set_filter(png, 0, PNG_FILTER_SUB);
    png_set_compression_strategy(png, Z_RLE);
    png_write_info(png, info);
    for (int y = 0; y < image.height; ++y) png_write_row(png, image.pixel(0, y));
    png_write_end(png, nullptr);
    return true;
}

}  // namespace

bool isPng(const std::uint8_t* bytes, std::size_t size) {
    return size >= 8 && png_sig_cmp(bytes, 0, 8) == 0;
}

std::optional<Image> decodePng(const std::uint8_t* bytes, std::size_t size, Decoding decoding) {
    if (decoding == Decoding::whole)
        if (auto plain = decodePlainPng(bytes, size)) return plain;
    png_structp png = png_create_read_struct(PNG_LIBPNG_VER_STRING, nullptr, fail, ignore);
    if (!png) return {};
    png_infop info = png_create_info_struct(png);
    Source source{bytes, size};
    Image image;
    const bool good = info && readPicture(png, info, source, decoding, image);
    png_destroy_read_struct(&png, &info, nullptr);
    if (!good) return {};
    return image;
}

std::vector<std::uint8_t> encodePng(const Image& image) {
    std::vector<std::uint8_t> bytes;
    if (!isReasonablePictureSize(image.width, image.height)) return bytes;
    png_structp png = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, fail, ignore);
    if (!png) return bytes;
    png_infop info = png_create_info_struct(png);
    if (!info || !writePicture(png, info, image, bytes)) bytes.clear();
    png_destroy_write_struct(&png, &info);
    return bytes;
}

}  // namespace engine
