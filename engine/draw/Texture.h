// A picture on the GPU. Small pictures share atlas pages internally; sizes and rectangles always refer to the
// picture itself, in pixels from its top left. Works without a context: the pixels are uploaded when first
// drawn, if not before.
#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Coverage.h"

namespace engine {

class Image;

class Texture : public Ref {
public:
    Texture();
    // For a picture created by the program. After changing its pixels, call refresh() to upload them again.
    static Texture* fromImage(std::shared_ptr<Image> image);
    bool init(std::shared_ptr<Image> image, std::string_view path = {});
    bool init() { return true; }  // the placeholder

    Size size() const { return pixels; }
    bool missing() const { return isPlaceholder; }  // the placeholder is a transparent pixel
    void refresh() { changed = true; }

    // For the painter: the picture's place in its texture or atlas page.
    struct Place {
        unsigned texture = 0;
        Vec2 corner;  // the picture's top left, in texture coordinates from 0 to 1
        Vec2 pixel;   // the size of one pixel, in the same coordinates
    };
    const Place& place() const;
    const Coverage& coverage() const { return covered; }  // unknown before the upload

protected:
    ~Texture() override;

private:
    void upload() const;
    void releaseFromGpu() const;

    Size pixels{1, 1};
    bool isPlaceholder = true;
    std::string file;  // read again when the context was lost
    mutable std::shared_ptr<Image> image;
    mutable bool changed = false;
    mutable unsigned context = 0;  // the context that the picture was uploaded to
    mutable Atlas::Place atlasPlace;
    mutable Place gpuPlace;
    mutable Coverage covered;
};

}  // namespace engine
