// A picture ready for upload to the GPU, and the threads that load such pictures while the engine thread
// builds its screen. The static functions must be called on the engine thread.
#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/draw/Coverage.h"
#include "engine/files/Image.h"

namespace engine {

class Texture;

struct PreparedImage {
    // The colours of the given images aren't multiplied by alpha yet.
    explicit PreparedImage(Image&& unmultiplied);
    // Leaves the given image unchanged. Copies it only if it has transparent pixels, because copying a large
    // image takes much of a frame.
    explicit PreparedImage(const std::shared_ptr<const Image>& unmultiplied);

    // Starts to read the file in the background. The result is kept until its owner takes or forgets it.
    static void readAhead(const Texture& owner, const std::string& file);
    // Waits for the picture started by readAhead, or reads the file now. Empty when it is missing or broken.
    static std::optional<PreparedImage> take(const Texture& owner, const std::string& file);
    static void forget(const Texture& owner);

    std::shared_ptr<const Image> premultiplied;
    Coverage coverage;
};

}  // namespace engine
