#include "engine/files/Image.h"

#include <png.h>

#include <cstdio>  // before jpeglib.h, which needs it

#include <jpeglib.h>

#include "engine/files/Files.h"
#include "engine/files/PictureFormats.h"
#include "tests/engine-services/WithTemporaryFolder.h"

using namespace engine;

namespace {

using Bytes = std::vector<std::uint8_t>;

// Writes PNG files in formats that Image itself never writes.
void writePng(const std::string& path, png_uint_32 format, const Bytes& pixels, const Bytes& colormap = {}) {
    png_image png{};
    png.version = PNG_IMAGE_VERSION;
    png.width = 2;
    png.height = 1;
    png.format = format;
    png.colormap_entries = static_cast<png_uint_32>(colormap.size() / 4);
    ASSERT_TRUE(png_image_write_to_file(&png, path.c_str(), 0, pixels.data(), 0, colormap.data()))
        << png.message;
}

// Writes a PNG file whose rows use all five filters of the format in turn.
void writePngWithAllFilters(const std::string& path, Image& image) {
    png_structp png = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
    png_infop info = png_create_info_struct(png);
    FILE* file = std::fopen(path.c_str(), "wb");
    png_init_io(png, file);
    png_set_IHDR(png, info, image.width, image.height, 8, PNG_COLOR_TYPE_RGBA, PNG_INTERLACE_NONE,
                 PNG_COMPRESSION_TYPE_DEFAULT, PNG_FILTER_TYPE_DEFAULT);
    png_set_filter(png, 0, PNG_ALL_FILTERS);
    png_write_info(png, info);
    for (int y = 0; y < image.height; ++y) {
        if (y > 0) png_set_filter(png, 0, PNG_FILTER_NONE << y % 5);
        png_write_row(png, image.pixel(0, y));
    }
    png_write_end(png, info);
    png_destroy_write_struct(&png, &info);
    std::fclose(file);
}

Bytes jpegOf(int width, int height, std::uint8_t red, std::uint8_t green, std::uint8_t blue) {
    jpeg_compress_struct jpeg{};
    jpeg_error_mgr errors{};
    jpeg.err = jpeg_std_error(&errors);
    jpeg_create_compress(&jpeg);
    unsigned char* memory = nullptr;
    unsigned long size = 0;
    jpeg_mem_dest(&jpeg, &memory, &size);
    jpeg.image_width = static_cast<JDIMENSION>(width);
    jpeg.image_height = static_cast<JDIMENSION>(height);
    jpeg.input_components = 3;
    jpeg.in_color_space = JCS_RGB;
    jpeg_set_defaults(&jpeg);
    jpeg_start_compress(&jpeg, TRUE);
    Bytes row;
    for (int x = 0; x < width; ++x) row.insert(row.end(), {red, green, blue});
    JSAMPROW rows = row.data();
    while (jpeg.next_scanline < jpeg.image_height) jpeg_write_scanlines(&jpeg, &rows, 1);
    jpeg_finish_compress(&jpeg);
    Bytes bytes(memory, memory + size);
    jpeg_destroy_compress(&jpeg);
    std::free(memory);
    return bytes;
}

}  // namespace

class ImageTest : public WithTemporaryFolder {};

TEST_F(ImageTest, PngKeepsExactBytes) {
    Image image(3, 2);
    // Premultiplying would destroy colours of fully transparent pixels and change half-transparent ones.
    image.pixels = {0, 0, 255, 255, 200, 100, 50,  0,   1, 2, 3, 127,
                    9, 8, 7,   1,   255, 255, 255, 255, 0, 0, 0, 0};
    ASSERT_TRUE(image.writePng("picture.png"));
    const auto read = Image::read(folder + "picture.png");
    ASSERT_TRUE(read);
    EXPECT_EQ(read->width, 3);
    EXPECT_EQ(read->height, 2);
    EXPECT_EQ(read->pixels, image.pixels);
}

TEST_F(ImageTest, EveryKindOfPngBecomesRgba) {
    const std::string path = folder + "kind.png";
    writePng(path, PNG_FORMAT_GRAY, {10, 200});
    EXPECT_EQ(Image::read(path)->pixels, (Bytes{10, 10, 10, 255, 200, 200, 200, 255}));
    writePng(path, PNG_FORMAT_RGB, {1, 2, 3, 4, 5, 6});
    EXPECT_EQ(Image::read(path)->pixels, (Bytes{1, 2, 3, 255, 4, 5, 6, 255}));
    writePng(path, PNG_FORMAT_RGBA_COLORMAP, {1, 0}, {9, 8, 7, 255, 0, 0, 255, 60});
    EXPECT_EQ(Image::read(path)->pixels, (Bytes{0, 0, 255, 60, 9, 8, 7, 255}));
}

TEST_F(ImageTest, ThePlainKindOfPngIsReadQuickly) {
    Image image(7, 11);
    for (std::size_t i = 0; i < image.pixels.size(); ++i)
        image.pixels[i] = static_cast<std::uint8_t>(i * i * 37 >> 3);
    writePngWithAllFilters(folder + "plain.png", image);
    Bytes file = Files::readBytes(folder + "plain.png");
    const auto read = decodePlainPng(file.data(), file.size());
    ASSERT_TRUE(read);
    EXPECT_EQ(read->pixels, image.pixels);
    EXPECT_FALSE(decodePlainPng(file.data(), file.size() - 12)) << "without its end";
    file[file.size() - 20] ^= 1;
    EXPECT_FALSE(Image::decode(file.data(), file.size())) << "with a wrong pixel";
}

TEST_F(ImageTest, ReadsJpegAndRefusesACutOffOne) {
    const Bytes whole = jpegOf(40, 30, 200, 40, 40);
    const auto image = Image::decode(whole.data(), whole.size());
    ASSERT_TRUE(image);
    EXPECT_EQ(image->width, 40);
    EXPECT_EQ(image->height, 30);
    EXPECT_NEAR(image->pixel(39, 29)[0], 200, 4);
    EXPECT_NEAR(image->pixel(39, 29)[1], 40, 4);
    EXPECT_EQ(image->pixel(39, 29)[3], 255);
    EXPECT_FALSE(Image::decode(whole.data(), whole.size() - 40));
}

TEST_F(ImageTest, AHitNeedsAllFourBytes) {
    const std::string path = folder + "mask.png";
    EXPECT_FALSE(Image::hitMask(path)->isSolid(0, 0)) << "a missing picture is never hit";
    Image image(2, 2);
    image.pixels = {1, 1, 1, 1, 255, 255, 0, 255, 0, 0, 0, 0, 90, 90, 90, 255};
    ASSERT_TRUE(image.writePng(path));
    const auto mask = Image::hitMask(path);
    EXPECT_TRUE(mask->isSolid(0, 0));
    EXPECT_FALSE(mask->isSolid(1, 0));
    EXPECT_FALSE(mask->isSolid(0, 1));
    EXPECT_TRUE(mask->isSolid(1, 1));
    for (const auto& [x, y] : {std::pair(-1, 0), {0, -1}, {2, 0}, {0, 2}}) EXPECT_FALSE(mask->isSolid(x, y));
    EXPECT_EQ(Image::hitMask(path), mask) << "kept by path";
}
