#include "engine/scene/ColorLayer.h"

#include "engine/app/Stage.h"
#include "engine/draw/Painter.h"

namespace engine {

ColorLayer* ColorLayer::create(Color4B color) {
    return create(color, Stage::windowSize());
}

ColorLayer* ColorLayer::create(Color4B color, Size size) {
    return make<ColorLayer>(color, size);
}

bool ColorLayer::init(Color4B color, Size size) {
    setColor({color.r, color.g, color.b});
    setOpacity(color.a);
    setSize(size);
    return true;
}

void ColorLayer::draw(Painter& painter, const Affine& toWorld, Color4B tint) {
    painter.fill(Rect::of(size()), toWorld, tint);
}

}  // namespace engine
