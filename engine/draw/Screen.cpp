#include "engine/draw/Screen.h"

#include "engine/draw/Batch.h"
#include "engine/files/Image.h"
#include "engine/platform/Graphics.h"
#include "engine/scene/Node.h"

namespace engine::Screen {

namespace {

Batch& batch() {
    static Batch gathered;
    return gathered;
}

}  // namespace

bool ready() {
    return Graphics::ready();
}

void draw(Node& root, Size size) {
    if (!Graphics::ensureContext()) return;
    Graphics::clear(0, size, Color4B(black));
    batch().begin(0, size);
    root.visit(batch(), Affine{}, Color4B(white));
    batch().end();
}

Image read(Size size) {
    return Graphics::read(0, static_cast<int>(size.width), static_cast<int>(size.height));
}

int drawCalls() {
    return batch().drawCalls();
}

int quads() {
    return batch().quads();
}

}  // namespace engine::Screen
