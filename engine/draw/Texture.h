// One picture on the graphics card. Small pictures share atlas pages behind the scenes; sizes and rectangles
// here are always those of the picture itself, in its pixels, from its top left.
// Works without a context too: the bytes go to the card when they are first drawn.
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
    // A picture of the program's own; after its bytes changed, refresh() uploads them once this frame.
    static Texture* fromImage(std::shared_ptr<Image> image);
    bool init(std::shared_ptr<Image> image, std::string_view path = {});
    bool init() { return true; }  // the stand-in

    Size size() const { return pixels; }
    bool missing() const { return isStandIn; }  // the transparent 1 x 1 of a picture that could not be read
    void refresh() { changed = true; }

    // For the painter: where the picture lies on the card.
    struct Place {
        unsigned texture = 0;
        Vec2 corner;  // its top left, 0 to 1
        Vec2 pixel;   // the size of one pixel, 0 to 1
    };
    const Place& place() const;
    const Coverage& coverage() const { return covered; }  // unknown before the first drawing

protected:
    ~Texture() override;

private:
    void upload() const;
    void leaveCard() const;

    Size pixels{1, 1};
    bool isStandIn = true;
    std::string file;  // read again when the context was lost
    mutable std::shared_ptr<Image> image;
    mutable bool changed = false;
    mutable unsigned context = 0;  // in which it was uploaded
    mutable Atlas::Place shared;
    mutable Place onCard;
    mutable Coverage covered;
};

}  // namespace engine
