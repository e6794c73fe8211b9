#include "engine/video/Film.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/files/Files.h"
#include "engine/video/FilmLibraries.h"

namespace engine {

namespace {

constexpr int largestSide = 4096;
constexpr int bytesPerPixel = 4;

}  // namespace

struct Film::Decoder {
    Decoder() = default;
    Decoder(const Decoder&) = delete;
    Decoder& operator=(const Decoder&) = delete;
    ~Decoder() {
        ffmpeg.sws_freeContext(converter);
        for (AVFrame** frame : {&shown, &next, &converted}) ffmpeg.av_frame_free(frame);
        ffmpeg.av_packet_free(&packet);
        ffmpeg.avcodec_free_context(&codec);
        ffmpeg.avformat_close_input(&file);
    }

    bool open(const std::string& path) {
        if (!packet || !shown || !next || !converted) return false;
        // Names the format explicitly, so that a playlist disguised as a film can't open other files.
        if (ffmpeg.avformat_open_input(&file, ("file:" + path).c_str(), ffmpeg.av_find_input_format("mp4"),
                                       nullptr) < 0)
            return false;
        const AVCodec* kind = nullptr;
        const int number = ffmpeg.av_find_best_stream(file, AVMEDIA_TYPE_VIDEO, -1, -1, &kind, 0);
        if (number < 0) return false;
        stream = file->streams[number];
        codec = ffmpeg.avcodec_alloc_context3(kind);
        if (!codec || ffmpeg.avcodec_parameters_to_context(codec, stream->codecpar) < 0) return false;
        codec->max_pixels = largestSide * largestSide;
        return ffmpeg.avcodec_open2(codec, kind, nullptr) >= 0 && decodeNext();
    }

    bool decodeNext() {
        int answer;
        while ((answer = ffmpeg.avcodec_receive_frame(codec, next)) == AVERROR(EAGAIN)) {
            if (ffmpeg.av_read_frame(file, packet) < 0) {
                // At the end of the file, null makes the decoder return the frames that it still holds.
                if (ffmpeg.avcodec_send_packet(codec, nullptr) < 0) break;
                continue;
            }
            if (packet->stream_index == stream->index) ffmpeg.avcodec_send_packet(codec, packet);
            ffmpeg.av_packet_unref(packet);
        }
        return hasNext = answer >= 0;
    }

    void rewind() {
        ffmpeg.av_seek_frame(file, stream->index, 0, AVSEEK_FLAG_BACKWARD);
        ffmpeg.avcodec_flush_buffers(codec);
        decodeNext();
    }

    double inSeconds(std::int64_t ticks) const {
        return ticks == AV_NOPTS_VALUE ? 0 : static_cast<double>(ticks) * av_q2d(stream->time_base);
    }

    // Uses a buffer allocated by FFmpeg, because its converters may write past the end of a row.
    bool convertShown(Image& image) {
        converter = ffmpeg.sws_getCachedContext(
            converter, shown->width, shown->height, static_cast<AVPixelFormat>(shown->format), image.width,
            image.height, AV_PIX_FMT_RGBA, SWS_BILINEAR, nullptr, nullptr, nullptr);
        if (!converter || ffmpeg.sws_scale_frame(converter, converted, shown) < 0) return false;
        for (int y = 0; y < image.height; ++y)
            std::copy_n(converted->data[0] + y * converted->linesize[0], bytesPerPixel * image.width,
                        image.pixel(0, y));
        return true;
    }

    const FilmLibraries& ffmpeg = FilmLibraries::get();
    AVFormatContext* file = nullptr;
    AVStream* stream = nullptr;  // owned by `file`
    AVCodecContext* codec = nullptr;
    SwsContext* converter = nullptr;
    AVPacket* packet = ffmpeg.av_packet_alloc();
    AVFrame *shown = ffmpeg.av_frame_alloc(), *next = ffmpeg.av_frame_alloc(),
            *converted = ffmpeg.av_frame_alloc();
    bool hasNext = false;
};

Film::Film() : decoder(std::make_unique<Decoder>()) {}
Film::~Film() = default;

bool Film::prepare() {
    return FilmLibraries::get().areLoaded();
}

std::unique_ptr<Film> Film::open(std::string_view path) {
    if (!prepare()) return nullptr;
    FilmLibraries::get().av_log_set_level(AV_LOG_QUIET);
    auto film = std::make_unique<Film>();
    Decoder& source = *film->decoder;
    if (!source.open(Files::pathToRead(path))) return nullptr;
    film->length = source.inSeconds(source.stream->duration);
    if (film->length <= 0) return nullptr;
    film->picture = std::make_shared<Image>(source.next->width, source.next->height);
    return film;
}

bool Film::advanceTo(double moment) {
    if (moment < std::exchange(shownMoment, moment)) decoder->rewind();
    bool changed = false;
    while (decoder->hasNext && decoder->inSeconds(decoder->next->best_effort_timestamp) <= moment) {
        std::swap(decoder->shown, decoder->next);
        decoder->decodeNext();
        changed = true;
    }
    return changed && decoder->convertShown(*picture);
}

}  // namespace engine
