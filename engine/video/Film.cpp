#include "engine/video/Film.h"

#include <algorithm>
#include <string>
#include <utility>

#include "engine/files/Files.h"

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libswscale/swscale.h>
}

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
        sws_freeContext(converter);
        for (AVFrame** frame : {&shown, &coming, &converted}) av_frame_free(frame);
        av_packet_free(&packet);
        avcodec_free_context(&codec);
        avformat_close_input(&file);
    }

    bool open(const std::string& path) {
        if (!packet || !shown || !coming || !converted) return false;
        // The format is named, so that no file can pass for a playlist and have others opened.
        if (avformat_open_input(&file, ("file:" + path).c_str(), av_find_input_format("mp4"), nullptr) < 0)
            return false;
        const AVCodec* kind = nullptr;
        const int number = av_find_best_stream(file, AVMEDIA_TYPE_VIDEO, -1, -1, &kind, 0);
        if (number < 0) return false;
        stream = file->streams[number];
        codec = avcodec_alloc_context3(kind);
        if (!codec || avcodec_parameters_to_context(codec, stream->codecpar) < 0) return false;
        codec->max_pixels = largestSide * largestSide;
        return avcodec_open2(codec, kind, nullptr) >= 0 && decodeComing();
    }

    bool decodeComing() {
        int answer;
        while ((answer = avcodec_receive_frame(codec, coming)) == AVERROR(EAGAIN)) {
            if (av_read_frame(file, packet) < 0) {
                if (avcodec_send_packet(codec, nullptr) < 0)
                    break;  // asks for the pictures that it holds back
                continue;
            }
            if (packet->stream_index == stream->index) avcodec_send_packet(codec, packet);
            av_packet_unref(packet);
        }
        return hasComing = answer >= 0;
    }

    void rewind() {
        av_seek_frame(file, stream->index, 0, AVSEEK_FLAG_BACKWARD);
        avcodec_flush_buffers(codec);
        decodeComing();
    }

    double inSeconds(std::int64_t ticks) const {
        return ticks == AV_NOPTS_VALUE ? 0 : static_cast<double>(ticks) * av_q2d(stream->time_base);
    }

    // By way of a buffer of the library's own: its converters may write past the end of a row.
    bool convertShown(Image& image) {
        converter = sws_getCachedContext(converter, shown->width, shown->height,
                                         static_cast<AVPixelFormat>(shown->format), image.width, image.height,
                                         AV_PIX_FMT_RGBA, SWS_BILINEAR, nullptr, nullptr, nullptr);
        if (!converter || sws_scale_frame(converter, converted, shown) < 0) return false;
        for (int y = 0; y < image.height; ++y)
            std::copy_n(converted->data[0] + y * converted->linesize[0], bytesPerPixel * image.width,
                        image.pixel(0, y));
        return true;
    }

    AVFormatContext* file = nullptr;
    AVStream* stream = nullptr;  // belongs to the file
    AVCodecContext* codec = nullptr;
    SwsContext* converter = nullptr;
    AVPacket* packet = av_packet_alloc();
    AVFrame *shown = av_frame_alloc(), *coming = av_frame_alloc(), *converted = av_frame_alloc();
    bool hasComing = false;
};

Film::Film() : decoder(std::make_unique<Decoder>()) {}
Film::~Film() = default;

std::unique_ptr<Film> Film::open(std::string_view path) {
    av_log_set_level(AV_LOG_QUIET);
    auto film = std::make_unique<Film>();
    Decoder& source = *film->decoder;
    if (!source.open(Files::pathToRead(path))) return nullptr;
    film->length = source.inSeconds(source.stream->duration);
    if (film->length <= 0) return nullptr;
    film->picture = std::make_shared<Image>(source.coming->width, source.coming->height);
    return film;
}

bool Film::advanceTo(double moment) {
    if (moment < std::exchange(shownMoment, moment)) decoder->rewind();
    bool changed = false;
    while (decoder->hasComing && decoder->inSeconds(decoder->coming->best_effort_timestamp) <= moment) {
        std::swap(decoder->shown, decoder->coming);
        decoder->decodeComing();
        changed = true;
    }
    return changed && decoder->convertShown(*picture);
}

}  // namespace engine
