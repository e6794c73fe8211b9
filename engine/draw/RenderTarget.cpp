#include "engine/draw/RenderTarget.h"

#include <string>

#include "engine/core/EngineThread.h"
#include "engine/draw/PictureWorker.h"
#include "engine/files/Files.h"
#include "engine/files/Image.h"
#include "engine/scene/Node.h"

namespace engine {

RenderTarget* RenderTarget::create(int width, int height) {
    return make<RenderTarget>(width, height);
}

bool RenderTarget::init(int width, int height) {
    if (!Graphics::ensureContext() || std::min(width, height) <= 0 ||
        std::max(width, height) > Graphics::largestTexture())
        return false;
    size = {static_cast<float>(width), static_cast<float>(height)};
    context = Graphics::context();
    texture = Graphics::makeTexture(width, height);
    target = Graphics::makeTarget(texture);
    Graphics::clear(target, size, {0, 0, 0, 0});
    return true;
}

RenderTarget::~RenderTarget() {
    if (context == 0 || context != Graphics::context()) return;
    Graphics::freeTarget(target);
    Graphics::freeTexture(texture);
}

void RenderTarget::draw(Node& node) {
    batch.begin(target, size);
    node.visit(batch, Affine{}, Color4B(white));
    batch.end();
}

std::shared_ptr<Image> RenderTarget::image() {
    return std::make_shared<Image>(
        Graphics::read(target, static_cast<int>(size.width), static_cast<int>(size.height)));
}

void RenderTarget::save(std::string_view path, std::function<void(bool written)> done) {
    pictureWorker().run([picture = image(), file = std::string(path), done = std::move(done)] {
        const bool written = picture->writePng(file);
        if (done) runOnEngineThread([written, done] { done(written); });
    });
}

}  // namespace engine
