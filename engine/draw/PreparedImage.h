// A picture ready for upload to the GPU, and the threads that load such pictures while the engine thread
// builds its screen. All functions must be called on the engine thread.
#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/draw/Coverage.h"
#include "engine/files/Image.h"

namespace engine {

class Texture;

struct PreparedImage {
    explicit PreparedImage(Image&& straight);
    // Doesn't change the image. Opaque images aren't copied, because copying a large one takes much of a
    // frame.
    explicit PreparedImage(const std::shared_ptr<const Image>& straight);

    // Starts to read the file in the background. The result is kept until its owner takes or forgets it.
    static void readAhead(const Texture& owner, const std::string& file);
    // Waits for the picture started by readAhead, or reads the file now. Empty when it is missing or broken.
    static std::optional<PreparedImage> take(const Texture& owner, const std::string& file);
    static void forget(const Texture& owner);

    std::shared_ptr<const Image> premultiplied;
    Coverage coverage;
};

}  // namespace engine
