#include <cstdio>  // before jpeglib.h, which needs it

#include <jerror.h>
#include <jpeglib.h>

#include <csetjmp>

#include "engine/files/PictureFormats.h"

namespace engine {
namespace {

struct ErrorHandler {
    jpeg_error_mgr manager;  // must be first, because `fail` converts its address to the ErrorHandler's
    std::jmp_buf jump;
};

[[noreturn]] void fail(j_common_ptr jpeg) {
    std::longjmp(reinterpret_cast<ErrorHandler*>(jpeg->err)->jump, 1);
}

// For a truncated file the library only warns and fills the missing part with grey.
void failWhenTruncated(j_common_ptr jpeg, int level) {
    if (level < 0 && jpeg->err->msg_code == JWRN_JPEG_EOF) fail(jpeg);
}

// Has no local objects with destructors, because errors leave it by longjmp.
bool readPicture(jpeg_decompress_struct& jpeg, ErrorHandler& errors, const std::uint8_t* bytes,
                 std::size_t size, Decoding decoding, Image& image) {
    if (setjmp(errors.jump)) return false;
    jpeg_create_decompress(&jpeg);
    jpeg_mem_src(&jpeg, bytes, size);
    jpeg_read_header(&jpeg, TRUE);
    if (!isReasonablePictureSize(jpeg.image_width, jpeg.image_height)) return false;
    image.width = static_cast<int>(jpeg.image_width);
    image.height = static_cast<int>(jpeg.image_height);
    if (decoding == Decoding::sizeOnly) return true;
    jpeg.out_color_space = JCS_EXT_RGBA;
    jpeg_start_decompress(&jpeg);
    image = Image(image.width, image.height);
    while (jpeg.output_scanline < jpeg.output_height) {
        JSAMPROW row = image.pixel(0, static_cast<int>(jpeg.output_scanline));
        jpeg_read_scanlines(&jpeg, &row, 1);
    }
    jpeg_finish_decompress(&jpeg);
    return true;
}

}  // namespace

bool isJpeg(const std::uint8_t* bytes, std::size_t size) {
    return size >= 3 && bytes[0] == 0xff && bytes[1] == 0xd8 && bytes[2] == 0xff;
}

std::optional<Image> decodeJpeg(const std::uint8_t* bytes, std::size_t size, Decoding decoding) {
    ErrorHandler errors{};
    jpeg_decompress_struct jpeg{};
    jpeg.err = jpeg_std_error(&errors.manager);
    errors.manager.error_exit = fail;
    errors.manager.emit_message = failWhenTruncated;
    Image image;
    const bool good = readPicture(jpeg, errors, bytes, size, decoding, image);
    jpeg_destroy_decompress(&jpeg);
    if (!good) return {};
    return image;
}

}  // namespace engine
