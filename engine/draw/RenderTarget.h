// An off-screen picture into which nodes are drawn. Ignores the transforms of a node's parents.
#pragma once

#include <functional>
#include <memory>
#include <string_view>

#include "engine/core/Ref.h"
#include "engine/draw/Batch.h"

namespace engine {

class Image;
class Node;

class RenderTarget : public Ref {
public:
    // Creates a transparent picture of this size in pixels. Null without a context or when the GPU doesn't
    // support the size.
    static RenderTarget* create(int width, int height);
    bool init(int width, int height);
    void draw(Node& node);           // immediately; the node may be removed afterwards
    std::shared_ptr<Image> image();  // colours aren't multiplied by alpha
    // Writes a PNG below the writable folder on a worker; calls back on the engine thread.
    void save(std::string_view path, std::function<void(bool written)> done);

protected:
    ~RenderTarget() override;

private:
    Size size;
    unsigned texture = 0, target = 0, context = 0;
    Batch batch;
};

}  // namespace engine
