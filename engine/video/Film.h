// Decodes the frames of an MP4 file on demand. Sound is ignored.
#pragma once

#include <memory>
#include <string_view>

#include "engine/files/Image.h"

namespace engine {

class Film {
public:
    // Loads the decoder in advance, which takes a tenth of a second. Returns false when a library is missing.
    // Callable from any thread.
    static bool prepare();
    // Null for a missing or broken file.
    static std::unique_ptr<Film> open(std::string_view path);
    Film();
    ~Film();

    double seconds() const { return length; }
    // Updates `picture` to the frame at `moment`, in seconds; returns true when it has changed. Seeking
    // backwards decodes from the start. For damaged parts the last good frame is kept.
    bool advanceTo(double moment);

    std::shared_ptr<Image> picture;

private:
    struct Decoder;
    std::unique_ptr<Decoder> decoder;
    double length = 0, shownMoment = 0;
};

}  // namespace engine
