// A picture as the graphics card wants it, and the threads that make such pictures from files while the engine thread goes
// on building its screen. All functions belong to the engine thread.
#pragma once

#include <memory>
#include <optional>
#include <string>

#include "engine/draw/Coverage.h"
#include "engine/files/Image.h"

namespace engine {

class Texture;

struct CardPicture {
    explicit CardPicture(Image&& straight);
    // Leaves the image as it is. An opaque one needs no copy, which for a large one would take much of a frame.
    explicit CardPicture(const std::shared_ptr<const Image>& straight);

    // Begins to read the file in the background. What is read waits until its owner takes or forgets it.
    static void readAhead(const Texture& owner, const std::string& file);
    // Waits for what was read ahead, or reads the file now. Nothing for a missing or broken one.
    static std::optional<CardPicture> take(const Texture& owner, const std::string& file);
    static void forget(const Texture& owner);

    std::shared_ptr<const Image> premultiplied;
    Coverage coverage;
};

}  // namespace engine
