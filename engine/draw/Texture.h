// One picture on the graphics card. Small pictures share atlas pages behind the scenes; sizes and rectangles
// here are always those of the picture itself, in its pixels, from its top left.
#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>

#include "engine/core/Geometry.h"
#include "engine/core/Ref.h"

namespace engine {

class Image;

class Texture : public Ref {
public:
    virtual Size size() const = 0;
    virtual bool missing() const = 0;  // the transparent 1 x 1 stand-in of a picture that could not be read
    // A picture of the program's own; after its bytes changed, refresh() uploads them once this frame.
    static Texture* fromImage(std::shared_ptr<Image> image);
    virtual void refresh() = 0;
};

namespace Textures {
// Never null: a missing picture is logged once and gives the stand-in.
Texture* load(std::string_view path);
// Null for a missing picture.
Texture* find(std::string_view path);
// Reads on a worker. Calls back on the engine thread whether or not a texture resulted (null then).
void loadAsync(std::string_view path, std::function<void(Texture*)> done);
void drop(std::string_view path);  // the next load reads the file again
void dropUnused();                 // at the end of the frame, after removed nodes are freed
void dropAll();                    // sprites on screen keep theirs
}  // namespace Textures

}  // namespace engine
