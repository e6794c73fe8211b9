// The pictures of an MP4 file, decoded as they are asked for. Its sound is not read.
#pragma once

#include <memory>
#include <string_view>

#include "engine/files/Image.h"

namespace engine {

class Film {
public:
    // Loads the decoder, which takes a tenth of a second; from any thread. Otherwise the first film waits for it.
    static bool prepare();
    // Null for a missing or broken file.
    static std::unique_ptr<Film> open(std::string_view path);
    Film();
    ~Film();

    double seconds() const { return length; }
    // Brings `picture` to this moment; true when it has changed. Going back decodes from the beginning. Where the file is
    // damaged, the last good picture stays.
    bool advanceTo(double moment);

    std::shared_ptr<Image> picture;

private:
    struct Decoder;
    std::unique_ptr<Decoder> decoder;
    double length = 0, shownMoment = 0;
};

}  // namespace engine
