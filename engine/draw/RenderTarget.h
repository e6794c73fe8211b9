// An off-screen picture that nodes are drawn into, in call order, with their own transform only.
#pragma once

#include <functional>
#include <string_view>

#include "engine/core/Ref.h"
#include "engine/draw/Texture.h"

namespace engine {

class Image;
class Node;

class RenderTarget : public Ref {
public:
    static RenderTarget* create(int width, int height);  // in pixels, cleared to transparent
    virtual void draw(Node& node) = 0;                   // at once; the node may go afterwards
    virtual std::shared_ptr<Image> image() = 0;          // upright, straight alpha
    // Writes a PNG below the writable folder on a worker; calls back on the engine thread.
    virtual void save(std::string_view path, std::function<void(bool written)> done) = 0;
};

}  // namespace engine
