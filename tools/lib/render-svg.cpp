// Renders SVG texts to PNG or JPEG files on one core. Stays running and processes one job after another.
//
//     render-svg FONT-FOLDER
//
// A job on stdin is "BYTES WIDTH HEIGHT MODE PATH\n", then BYTES of SVG. The answer on stdout is "ok\n" or
// "error TEXT\n". MODE "tap" is for pictures with a pixel-exact hit test: visible pixels have no zero byte,
// all others only zeros.
#include <cairo.h>
#include <fontconfig/fontconfig.h>
#include <librsvg/rsvg.h>
#include <jpeglib.h>
#include <png.h>

#include <algorithm>
#include <cstdio>
#include <iostream>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

namespace {

constexpr int jpegQuality = 88;
constexpr int pngCompression = 6;
constexpr unsigned emptyBelow = 16;

struct Job {
  size_t bytes = 0;
  int width = 0;
  int height = 0;
  std::string mode;
  std::string path;
};

using Surface = std::unique_ptr<cairo_surface_t, decltype(&cairo_surface_destroy)>;
struct CloseFile {
  void operator()(FILE* file) const { fclose(file); }
};
using File = std::unique_ptr<FILE, CloseFile>;

Surface draw(const std::string& svg, const Job& job) {
  GError* error = nullptr;
  std::unique_ptr<GInputStream, decltype(&g_object_unref)> stream(
      g_memory_input_stream_new_from_data(svg.data(), gssize(svg.size()), nullptr), g_object_unref);
  std::unique_ptr<RsvgHandle, decltype(&g_object_unref)> handle(
      rsvg_handle_new_from_stream_sync(stream.get(), nullptr, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &error), g_object_unref);
  Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, job.width, job.height), cairo_surface_destroy);
  std::unique_ptr<cairo_t, decltype(&cairo_destroy)> context(cairo_create(surface.get()), cairo_destroy);
  const RsvgRectangle all{0, 0, double(job.width), double(job.height)};
  if (!error) rsvg_handle_render_document(handle.get(), context.get(), &all, &error);
  if (error) {
    const std::string text = error->message;
    g_error_free(error);
    throw std::runtime_error(text);
  }
  cairo_surface_flush(surface.get());
  return surface;
}

// cairo uses premultiplied colours in native byte order; picture files need straight RGBA.
std::vector<unsigned char> plainPixels(cairo_surface_t* surface, const Job& job) {
  const bool tap = job.mode == "tap";
  std::vector<unsigned char> pixels(size_t(job.width) * size_t(job.height) * 4);
  auto* out = pixels.data();
  for (int y = 0; y < job.height; ++y) {
    const auto* row = reinterpret_cast<const uint32_t*>(
        cairo_image_surface_get_data(surface) + ptrdiff_t(y) * cairo_image_surface_get_stride(surface));
    for (int x = 0; x < job.width; ++x, out += 4) {
      const unsigned alpha = row[x] >> 24;
      if (alpha == 0 || (tap && alpha < emptyBelow)) continue;
      for (int channel = 0; channel < 3; ++channel) {
        const unsigned value = (row[x] >> (16 - 8 * channel)) & 255;
        const unsigned plain = std::min(255u, (value * 255 + alpha / 2) / alpha);
        out[channel] = static_cast<unsigned char>(tap ? std::max(1u, plain) : plain);
      }
      out[3] = static_cast<unsigned char>(alpha);
    }
  }
  return pixels;
}

void writePng(const std::vector<unsigned char>& pixels, const Job& job, FILE* file) {
  png_structp png = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
  png_infop info = png_create_info_struct(png);
  if (setjmp(png_jmpbuf(png))) {
    png_destroy_write_struct(&png, &info);
    throw std::runtime_error("can't write PNG");
  }
  png_init_io(png, file);
  png_set_compression_level(png, pngCompression);
  png_set_filter(png, 0, PNG_FILTER_NONE | PNG_FILTER_SUB | PNG_FILTER_UP);
  png_set_IHDR(png, info, png_uint_32(job.width), png_uint_32(job.height), 8, PNG_COLOR_TYPE_RGBA, PNG_INTERLACE_NONE,
               PNG_COMPRESSION_TYPE_DEFAULT, PNG_FILTER_TYPE_DEFAULT);
  png_write_info(png, info);
  for (int y = 0; y < job.height; ++y) png_write_row(png, pixels.data() + size_t(y) * size_t(job.width) * 4);
  png_write_end(png, info);
  png_destroy_write_struct(&png, &info);
}

void writeJpeg(const std::vector<unsigned char>& pixels, const Job& job, FILE* file) {
  jpeg_compress_struct jpeg;
  jpeg_error_mgr errors;
  jpeg.err = jpeg_std_error(&errors);
  jpeg_create_compress(&jpeg);
  jpeg_stdio_dest(&jpeg, file);
  jpeg.image_width = JDIMENSION(job.width);
  jpeg.image_height = JDIMENSION(job.height);
  jpeg.input_components = 3;
  jpeg.in_color_space = JCS_RGB;
  jpeg_set_defaults(&jpeg);
  jpeg_set_quality(&jpeg, jpegQuality, TRUE);
  jpeg_start_compress(&jpeg, TRUE);
  std::vector<unsigned char> line(size_t(job.width) * 3);
  for (int y = 0; y < job.height; ++y) {
    const auto* in = pixels.data() + size_t(y) * size_t(job.width) * 4;
    for (int x = 0; x < job.width; ++x) std::copy_n(in + x * 4, 3, line.data() + x * 3);
    JSAMPROW row = line.data();
    jpeg_write_scanlines(&jpeg, &row, 1);
  }
  jpeg_finish_compress(&jpeg);
  jpeg_destroy_compress(&jpeg);
}

// Written to a temporary file and renamed, so that an interrupted build leaves no incomplete picture.
void save(const std::vector<unsigned char>& pixels, const Job& job) {
  const std::string part = job.path + ".part";
  {
    File file(fopen(part.c_str(), "wb"));
    if (!file) throw std::runtime_error("can't write " + job.path);
    job.path.ends_with(".jpg") ? writeJpeg(pixels, job, file.get()) : writePng(pixels, job, file.get());
    if (fflush(file.get()) != 0) throw std::runtime_error("can't write " + job.path);
  }
  if (rename(part.c_str(), job.path.c_str()) != 0) throw std::runtime_error("can't write " + job.path);
}

bool readJob(Job& job, std::string& svg) {
  if (!(std::cin >> job.bytes >> job.width >> job.height >> job.mode)) return false;
  std::cin.get();
  std::getline(std::cin, job.path);
  svg.resize(job.bytes);
  return bool(std::cin.read(svg.data(), std::streamsize(job.bytes)));
}

}  // namespace

int main(int argc, char** argv) {
  std::ios::sync_with_stdio(false);
  if (argc > 1) FcConfigAppFontAddDir(nullptr, reinterpret_cast<const FcChar8*>(argv[1]));
  Job job;
  std::string svg;
  while (readJob(job, svg)) {
    try {
      save(plainPixels(draw(svg, job).get(), job), job);
      std::cout << "ok" << std::endl;
    } catch (const std::exception& error) {
      std::string text = error.what();
      std::replace(text.begin(), text.end(), '\n', ' ');
      std::cout << "error " << text << std::endl;
    }
  }
}
