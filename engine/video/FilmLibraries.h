// The FFmpeg functions needed for films. They are loaded on first use, because FFmpeg's libraries depend on
// some seventy others, which would double the program's start-up time.
#pragma once

#include "engine/platform/SharedLibrary.h"

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libswscale/swscale.h>
}

namespace engine {

// Declares each function with its own name and its type from the header.
#define FUNCTION_OF(library, name) decltype(::name)* const name = library.find<decltype(::name)>(#name)

struct FilmLibraries {
    // Callable from any thread.
    static const FilmLibraries& get() {
        static const FilmLibraries loaded;
        return loaded;
    }
    bool areLoaded() const {
        return util.foundAllFunctions() && codec.foundAllFunctions() && format.foundAllFunctions() &&
               scale.foundAllFunctions();
    }

    SharedLibrary util{"libavutil.so." AV_STRINGIFY(LIBAVUTIL_VERSION_MAJOR)};
    SharedLibrary codec{"libavcodec.so." AV_STRINGIFY(LIBAVCODEC_VERSION_MAJOR)};
    SharedLibrary format{"libavformat.so." AV_STRINGIFY(LIBAVFORMAT_VERSION_MAJOR)};
    SharedLibrary scale{"libswscale.so." AV_STRINGIFY(LIBSWSCALE_VERSION_MAJOR)};

    FUNCTION_OF(util, av_frame_alloc);
    FUNCTION_OF(util, av_frame_free);
    FUNCTION_OF(util, av_log_set_level);
    FUNCTION_OF(codec, av_packet_alloc);
    FUNCTION_OF(codec, av_packet_free);
    FUNCTION_OF(codec, av_packet_unref);
    FUNCTION_OF(codec, avcodec_alloc_context3);
    FUNCTION_OF(codec, avcodec_flush_buffers);
    FUNCTION_OF(codec, avcodec_free_context);
    FUNCTION_OF(codec, avcodec_open2);
    FUNCTION_OF(codec, avcodec_parameters_to_context);
    FUNCTION_OF(codec, avcodec_receive_frame);
    FUNCTION_OF(codec, avcodec_send_packet);
    FUNCTION_OF(format, av_find_best_stream);
    FUNCTION_OF(format, av_find_input_format);
    FUNCTION_OF(format, av_read_frame);
    FUNCTION_OF(format, av_seek_frame);
    FUNCTION_OF(format, avformat_close_input);
    FUNCTION_OF(format, avformat_open_input);
    FUNCTION_OF(scale, sws_freeContext);
    FUNCTION_OF(scale, sws_getCachedContext);
    FUNCTION_OF(scale, sws_scale_frame);
};

#undef FUNCTION_OF

}  // namespace engine
